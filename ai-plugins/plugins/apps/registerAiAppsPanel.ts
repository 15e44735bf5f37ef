/*
 * Joins the registered AI actions to a panel of cards and a dock button. One id ties the parts
 * together: the panel shows the library entry, the entry names the source, and the source reads
 * the registry. A chosen card leads back through its id to the action. The button works from the
 * same cards, so its effect changes with the scene.
 */
import { ActionRegistry, closeAiPanels } from 'ai-plugins/core'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import { assetLibraryPanelId } from 'editor-kit/ui/frame'
import { appsId, createPluginActionAssets } from './appAssets'
import type { DynamicAssetSource } from './DynamicAssetSource'
import { registerAssetLibraryDock } from './registerAssetLibraryDock'

/** Gives all AI apps of an editor one place: a panel of cards, and a button of the dock that opens it. */
export function registerAiAppsPanel(trelvo: EditorObject, baseURL: string): void {
  const { engine, i18n, ui } = trelvo
  const registry = ActionRegistry.of(trelvo)
  const source = createPluginActionAssets(trelvo, registry, baseURL)

  registerAssetLibraryDock(trelvo)
  engine.asset.addSource(source)
  ui.registerPanel(appsId, ({ builder }: BuilderRenderContext) =>
    builder.Library(appsId, {
      entries: [appsId],
      searchable: false,
      onSelect({ id }) {
        // The id of a card is that of its action; if the action has been withdrawn meanwhile,
        // nothing is found and nothing happens.
        for (const action of registry.getBy({ type: 'plugin', id })) action.execute()
      },
    }),
  )
  ui.addAssetLibraryEntry({
    id: appsId,
    sourceIds: [appsId],
    gridColumns: 1,
    gridItemHeight: 'auto',
    gridBackgroundType: 'cover',
    // A translation key wins over the label of the card.
    cardLabel: ({ label, meta }) => (typeof meta?.labelKey === 'string' ? i18n.translate(meta.labelKey) : label),
    cardLabelPosition: () => 'inside',
  })
  // Both ids give the same button, so a dock order may use either.
  ui.registerComponent([`${appsId}.dock`, 'zv.zelvan.ai/apps.dock'], appsDockButton(trelvo, registry, source))
}

/** Opens the cards; where there is but one, its own panel. */
const appsDockButton =
  ({ ui }: EditorObject, registry: ActionRegistry, source: DynamicAssetSource) =>
  ({ builder, experimental }: BuilderRenderContext): void => {
    // Without a card there is no button.
    const [card, ...others] = source.getCurrentAssets()
    if (!card) return
    // Exactly one card makes the button stand for that action, and the panel named in its meta is
    // watched instead of the cards.
    const only = others.length === 0 ? registry.getBy({ type: 'plugin', id: card.id })[0] : undefined
    const panelId = typeof only?.meta?.panelId === 'string' ? only.meta.panelId : appsId
    const isOpen = ui.isPanelInFront(panelId)
    builder.Button(`${appsId}.dock.button`, {
      label: `${appsId}.dock.label`,
      icon: experimental.global(`${appsId}.isGenerating`, false).value ? '@zelvan/LoadingSpinner' : '@zelvan/Sparkle',
      isSelected: isOpen,
      onClick() {
        closeAiPanels(ui, panelId)
        // The library gives way only when AI is about to open, not on the click that closes it.
        if (!isOpen) ui.closePanel(assetLibraryPanelId)
        // A single action is executed whether or not its panel is in front; the panel of cards is
        // opened and closed here.
        if (only) only.execute()
        else if (isOpen) ui.closePanel(appsId)
        else ui.openPanel(appsId)
      },
    })
  }
