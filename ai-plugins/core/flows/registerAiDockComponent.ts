/*
 * Registers a component that draws a toggle button for one panel. Each render asks whether the
 * panel is in front, which decides both how the button looks and what a click does. A panel id
 * without the expected prefix is only warned about, and the component is registered all the same.
 */
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import { assetLibraryPanelId } from 'editor-kit/ui/frame'
import { aiId } from '../contract'
import { closeAiPanels } from './closeAiPanels'

/** Registers the dock button of a generation panel. Beside that panel, neither another one nor the asset library stays open. */
export function registerAiDockComponent({
  trelvo: { ui },
  panelId,
}: {
  readonly trelvo: EditorObject
  readonly panelId: string
}): void {
  if (!panelId.startsWith(aiId('')))
    console.warn(
      `Dock components for AI generation should open a panel with an id starting with "${aiId('')}" – "${panelId}" was provided.`,
    )
  ui.registerComponent(`${panelId}.dock`, ({ builder }: BuilderRenderContext) => {
    const isOpen = ui.isPanelInFront(panelId)
    builder.Button(`${panelId}.dock.button`, {
      label: `${panelId}.dock.label`,
      icon: '@zelvan/Sparkle',
      isSelected: isOpen,
      onClick() {
        closeAiPanels(ui)
        // This is the answer from the render, before closeAiPanels ran, so a click while the panel
        // was in front doesn't open it again.
        if (isOpen) return
        ui.closePanel(assetLibraryPanelId)
        ui.openPanel(panelId)
      },
    })
  })
}
