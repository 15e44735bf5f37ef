/*
 * Sets up an editor for a single picture when the editor initialises the plugin. After a reset it
 * switches on features, ties two of the bars to what is selected, and adds orders, actions,
 * shortcuts, labels and settings. Of the actions in the kit's list it registers only export and
 * upload directly, not those that save or load scenes.
 */
import { type EditorPlugin, TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { FeatureRule } from 'editor-kit/ui/stores'
import { registerExportDesign, registerUploads } from './designActions'
import { featureIds } from './featureIds'
import { applyPhotoEditorOrders } from './photoOrders'
import { installStarterShortcuts } from './shortcuts'

const features = featureIds(`
  adjustment blendMode blur combine.exclude combine.intersect combine.subtract combine.union crop cutout delete dock
  duplicate effect fill filter group inspector inspector.toggle library.panel navigation notifications opacity
  options position replace shadow shape.options stroke text transform`)

/**
 * The page is the picture here, so it is selected when nothing else is, and a double click doesn't
 * crop.
 */
const settings = {
  doubleClickToCropEnabled: false,
  doubleClickSelectionMode: 'Hierarchical',
  'page/allowCropInteraction': true,
  'page/dimOutOfPageAreas': true,
  'page/moveChildrenWhenCroppingFill': true,
  'page/selectWhenNoBlocksSelected': true,
  'page/highlightWhenCropping': true,
  'page/title/show': false,
  'page/title/showOnSinglePage': true,
  'page/title/showPageTitleTemplate': true,
  'page/title/appendPageName': true,
  'page/title/separator': '-',
  'blockAnimations/enabled': false,
  'playback/showAllBlocks': true,
  'placeholderControls/showOverlay': true,
  'placeholderControls/showButton': true,
  'colorPicker/colorMode': 'Any',
}

/**
 * The buttons of the photo dock take their titles from these same keys, so a key changed here must
 * change there, too.
 */
const libraryLabels = {
  'libraries.zv.zelvan.sticker.label': 'Stickers',
  'libraries.zv.zelvan.vector.shape.label': 'Shapes',
  'libraries.zv.zelvan.text.label': 'Text',
}

/** The picture itself has the dock for its tools. */
const unlessPageIsSelected: FeatureRule = ({ engine: { block } }) =>
  block.findAllSelected().every((id) => block.getType(id) !== '//zv.zelvan.ozm/page')

/** Makes a new editor one for a single picture. */
export class PhotoEditorStarter implements EditorPlugin {
  readonly name = 'trelvo-photo-editor'
  readonly version = TrelvoEditorSDK.version

  async initialize({ trelvo }: { readonly trelvo?: TrelvoEditorSDK }): Promise<void> {
    if (!trelvo) return
    trelvo.resetEditor()
    trelvo.setEditorCompatibilityVersion(this.version)
    trelvo.feature.enable(features)
    // The rule holds while no page is among the selected blocks. With nothing selected it holds as
    // well, as `every` is true of an empty list; one page among several blocks is enough to break
    // it.
    trelvo.feature.set('zv.zelvan.canvas.menu', unlessPageIsSelected)
    trelvo.feature.set('zv.zelvan.inspector.bar', unlessPageIsSelected)
    applyPhotoEditorOrders(trelvo)
    registerExportDesign(trelvo)
    registerUploads(trelvo)
    installStarterShortcuts(trelvo)
    // Only the English texts are given; other languages keep what they have for these keys.
    trelvo.i18n.setTranslations({ en: libraryLabels })
    for (const [key, value] of Object.entries(settings)) trelvo.engine.editor.setSetting(key, value)
    trelvo.reapplyLegacyUserConfiguration()
  }
}
