/*
 * Says which controls stand in the bars, the canvas menu and the dock of the design editor, and in
 * what order. The lists are built once, when the module loads, and handed to the editor on each
 * call. Menus that depend on the edit mode are kept as one list per mode; the navigation bar and
 * the dock have a single one.
 */
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { OrderEntry } from 'editor-kit/ui/stores'
import { orderOf } from './orderOf'
import {
  appearanceGroup,
  inspectorBarInSpecialModes,
  resetDockLook,
  setOrdersByMode,
  setStarterPanelLayout,
  textMenu,
} from './sharedOrders'

/**
 * `undoRedo` becomes `zv.zelvan.undoRedo.navigationBar`. The two spacers share the free room,
 * which keeps the title between them.
 */
const navigationBar = orderOf('navigationBar', 'documentSettings undoRedo ~ title ~ zoom preview')

const canvasMenu = {
  Transform: orderOf(
    'canvasMenu',
    `group.enter group.select page.moveUp page.moveDown
    | text.edit replace
    | bringForward sendBackward
    | duplicate delete
    | options`,
  ),
  // Whoever draws a path needs to see it.
  Vector: [],
  Text: textMenu,
}

/**
 * The appearance group is an entry of its own and no name, so the line of names is split in two
 * around it. The special modes are spread last and would win over a mode of the same name above.
 */
const inspectorBar = {
  Transform: [
    ...orderOf(
      'inspectorBar',
      `~ pageResize
      | video.caption shape.options cutout.type cutout.offset cutout.smoothing group.create group.ungroup audio.replace
      | text.typeFace text.style text.bold text.italic text.fontSize text.alignHorizontal text.advanced combine
      | fill trim volume crop
      | stroke
      | text.background
      | animations
      |`,
    ),
    appearanceGroup,
    ...orderOf('inspectorBar', '| shadow | opacityOptions | position ~ | inspectorToggle'),
  ],
  ...inspectorBarInSpecialModes,
}

/** A dock button that opens the library on its entries; it is named after the first unless `label` says otherwise. */
function libraryButton(name: string, icon: string, entries = [name], label = `libraries.zv.zelvan.${name}.label`) {
  // The dock's buttons share one id, so the key has to tell them apart; two with the same name
  // would clash.
  return {
    id: 'zv.zelvan.assetLibrary.dock',
    key: `zv.zelvan.${name}`,
    icon: `@zelvan/${icon}`,
    label,
    entries: entries.map((entry) => `zv.zelvan.${entry}`),
  }
}

/**
 * The second button gathers four kinds of entries and therefore needs a label of its own. The one
 * for images shows two sources but keeps the label of the first.
 */
const dock: readonly OrderEntry[] = [
  libraryButton('templates', 'Template'),
  'zv.zelvan.separator',
  libraryButton('elements', 'Library', ['image', 'text', 'vector.shape', 'sticker'], 'component.library.elements'),
  libraryButton('upload', 'Upload'),
  libraryButton('image', 'Image', ['image', 'image.upload']),
  libraryButton('text', 'Text'),
  libraryButton('vector.shape', 'Shapes'),
  libraryButton('sticker', 'Sticker'),
]

/** What stands where in the editor of a design. */
export function applyDesignEditorOrders(trelvo: TrelvoEditorSDK): void {
  setStarterPanelLayout(trelvo)
  trelvo.ui.setComponentOrder({ in: 'zv.zelvan.navigation.bar' }, navigationBar)
  setOrdersByMode(trelvo, 'zv.zelvan.canvas.menu', canvasMenu)
  setOrdersByMode(trelvo, 'zv.zelvan.inspector.bar', inspectorBar)
  // The look is reset before the dock gets its entries.
  resetDockLook(trelvo)
  trelvo.ui.setComponentOrder({ in: 'zv.zelvan.dock', at: 'left' }, dock)
}
