/*
 * Adds the variants' collection to the asset library and a button for it to the dock. The count in
 * the kit's global state decides whether the button is drawn, and the payload tells this
 * collection apart from other uses of the same library panel. `onOpened` runs for a click on the
 * button, and not when `open` is called from elsewhere.
 */
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import { sendUiEvent } from 'renderer/bridge'

/** Of the asset source, and of the collection that shows it. */
export const variantsId = 'zv.zelvan.brisel.variants'

const title = `libraries.${variantsId}.label`
const libraryPanel = '//zv.zelvan.panel/assetLibrary'
/**
 * Opening and both questions about the panel's state use this same payload, so they all mean the
 * same view of the library.
 */
const payload = { entries: [variantsId], title }
const countState = 'brisel.variants.count'

/** The collection of variants in the asset library, with its button in the dock. */
export class VariantsPanel {
  constructor(
    private readonly trelvo: TrelvoEditorSDK,
    /** The person has opened it. */
    onOpened: () => void,
  ) {
    const { ui, i18n } = trelvo
    ui.addAssetLibraryEntry({
      id: variantsId,
      sourceIds: [variantsId],
      gridColumns: 2,
      gridItemHeight: 'auto',
      previewBackgroundType: 'contain',
      gridBackgroundType: 'contain',
      cardLabel: ({ label }) => label,
      cardLabelPosition: () => 'below',
      isSearchable: false,
    })
    i18n.setTranslations({ en: { [title]: 'Variants' } })
    this.stayOpenWhilePicking()
    const button = ({ builder }: BuilderRenderContext) => {
      if (!ui.experimental.getGlobalStateValue(countState, 0)) return
      // Being in front is more than being open: if the panel is open behind another, a click
      // brings it up and does not close it.
      const isSelected = ui.isPanelInFront(libraryPanel, { payload })
      builder.Button('open-variants', {
        label: title,
        tooltip: title,
        icon: '@zelvan/Template',
        isSelected,
        onClick: () => {
          if (isSelected) return ui.closePanel(libraryPanel)
          ui.closePanel('zv.zelvan.ai.*')
          this.open()
          sendUiEvent({ name: 'brisel.ui.open', fields: { panel: 'variants' } })
          onOpened()
        },
      })
    }
    ui.registerComponent('brisel.variants.dock', button)
  }

  isOpen(): boolean {
    return this.trelvo.ui.isPanelOpen(libraryPanel, { payload })
  }

  open(): void {
    this.trelvo.ui.openPanel(libraryPanel, { payload, closableByUser: true })
  }

  /** Without variants there is no button. */
  setCount(count: number): void {
    this.trelvo.ui.experimental.setGlobalStateValue(countState, count)
  }

  /** One compares variants by picking one after the other. */
  private stayOpenWhilePicking(): void {
    const insert = this.trelvo.config.ui.elements?.libraries?.insert as
      | { autoClose?: boolean | (() => boolean) }
      | undefined
    if (!insert) return
    // The former setting is taken out before it is replaced; read inside the new function, it
    // would be that function calling itself. When unset it counts as true.
    const { autoClose = true } = insert
    // While the variants are open the answer is false, so a pick leaves the panel standing.
    // Otherwise the former setting decides, whether a value or a function.
    insert.autoClose = () => !this.isOpen() && (typeof autoClose === 'function' ? autoClose() : autoClose)
  }
}
