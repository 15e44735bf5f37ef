import type { BuilderRenderContext } from 'editor-kit/ui/frame'

interface PanelButton {
  readonly id: string
  readonly label: string
  readonly icon: string
  readonly panel: string
  /** Panels that give way, beside those of AI. */
  readonly instead: readonly string[]
  readonly onOpen?: () => void
}

const aiPanels = 'zv.zelvan.ai.'

/** A button of the dock that opens a panel in the place of others, or brings it out from under them, and closes it again. */
export const panelButton =
  ({ id, label, icon, panel, instead, onOpen }: PanelButton) =>
  ({ builder, trelvo: { ui } }: BuilderRenderContext) => {
    const isShown = ui.isPanelInFront(panel)
    builder.Button(id, {
      label,
      tooltip: label,
      icon,
      isSelected: isShown,
      onClick() {
        if (isShown) return ui.closePanel(panel)
        const others = ui.findAllPanels({ open: true }).filter((id) => instead.includes(id) || id.startsWith(aiPanels))
        for (const other of others) ui.closePanel(other)
        const wasOpen = ui.isPanelOpen(panel)
        ui.openPanel(panel, { closableByUser: true })
        if (!wasOpen) onOpen?.()
      },
    })
  }

/** Opens the layers, for which the kit has a panel and no button. */
export const layersButton = (options: Pick<PanelButton, 'instead' | 'onOpen'>) =>
  panelButton({ id: 'open-layers', label: 'Layers', icon: '@zelvan/Layers', panel: layersPanel, ...options })

export const layersPanel = '//zv.zelvan.panel/layers'
export const libraryPanel = '//zv.zelvan.panel/assetLibrary'
