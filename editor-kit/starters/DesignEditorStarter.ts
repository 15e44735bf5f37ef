/*
 * Sets up an editor for designs of many elements when the editor initialises the plugin. It resets
 * the editor first and then lays features, the order of the bars, actions, shortcuts and settings
 * on top, ending with the user's own configuration. Switching on the features is a function of its
 * own, so that it can be repeated without the rest of the setup.
 */
import { type EditorPlugin, TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { registerDesignEditorActions } from './designActions'
import { applyDesignEditorOrders } from './designOrders'
import { featureIds } from './featureIds'
import { installStarterShortcuts } from './shortcuts'

/**
 * Line breaks count as spaces here, and each name gets the kit's prefix: `crop` becomes
 * `zv.zelvan.crop`.
 */
const features = featureIds(`
  navigation text crop transform filter adjustment effect blur shadow cutout canvas inspector inspector.bar
  inspector.toggle delete duplicate group replace page scene.layout fill.color fill.image stroke opacity blendMode
  shape.options combine position trim notifications dock library.panel dragAndDrop`)

/**
 * The keys go to the engine just as they are written, so a change of spelling here changes which
 * setting is meant.
 */
const settings = {
  doubleClickToCropEnabled: true,
  doubleClickSelectionMode: 'Hierarchical',
  'page/allowCropInteraction': true,
  'page/dimOutOfPageAreas': true,
  'page/moveChildrenWhenCroppingFill': false,
  'page/selectWhenNoBlocksSelected': false,
  'page/title/show': true,
  'page/title/showOnSinglePage': true,
  'page/title/showPageTitleTemplate': true,
  'page/title/appendPageName': true,
  'page/title/separator': '-',
  'placeholderControls/showOverlay': true,
  'placeholderControls/showButton': true,
  'colorPicker/colorMode': 'Any',
}

/** What the editor of a design can do. It is switched on anew whenever the editor's mode is applied. */
export const enableDesignEditorFeatures = ({ feature }: TrelvoEditorSDK): void => feature.enable(features)

/** Makes a new editor one for designs of many elements. */
export class DesignEditorStarter implements EditorPlugin {
  readonly name = 'trelvo-design-editor'
  readonly version = TrelvoEditorSDK.version

  async initialize({ trelvo }: { readonly trelvo?: TrelvoEditorSDK }): Promise<void> {
    // Without the editor's interface there is nothing to set up, and initialising ends quietly.
    if (!trelvo) return
    trelvo.resetEditor()
    enableDesignEditorFeatures(trelvo)
    applyDesignEditorOrders(trelvo)
    registerDesignEditorActions(trelvo)
    installStarterShortcuts(trelvo)
    for (const [key, value] of Object.entries(settings)) trelvo.engine.editor.setSetting(key, value)
    // This comes after the settings above; moved before them, it would have its values overwritten
    // wherever both set the same one.
    trelvo.reapplyLegacyUserConfiguration()
  }
}
