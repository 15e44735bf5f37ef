/*
 * Says what stands in the bars, the canvas menu and the dock of the photo editor. Bars and menus
 * are fixed lists, but the dock is built for each editor, as its buttons ask that editor for their
 * state and act on it. Its tools first select the page, which is the picture, and then open an
 * inspector panel or switch the edit mode; its library buttons share a single panel and differ in
 * what they show in it.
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

const navigationBar = orderOf('navigationBar', 'documentSettings ~ title ~ preview')

/**
 * Names get the bar's name at their end, so `replace` becomes `zv.zelvan.replace.canvasMenu`.
 */
const canvasMenu = {
  Transform: orderOf(
    'canvasMenu',
    `group.enter group.select page.moveUp page.moveDown
    | text.edit text.styles replace
    | bringForward sendBackward
    | duplicate delete
    | options`,
  ),
  Text: textMenu,
}

/**
 * The shared appearance group stands between two lines of names because it is a ready entry that
 * `orderOf` can't build from a name.
 */
const inspectorBar = {
  Transform: [
    ...orderOf(
      'inspectorBar',
      `~ video.caption shape.options cutout.type cutout.offset cutout.smoothing group.create group.ungroup audio.replace
      | text.typeFace text.bold text.italic text.fontSize text.alignHorizontal text.advanced combine
      | fill trim volume crop
      | stroke
      | text.background
      | text.path
      |`,
    ),
    appearanceGroup,
    ...orderOf('inspectorBar', '| shadow | opacityOptions | position ~ | inspectorToggle'),
  ],
  ...inspectorBarInSpecialModes,
}

const assetLibrary = '//zv.zelvan.panel/assetLibrary'

/** What stands where in the editor of one picture. Its dock has the tools for the picture itself. */
export function applyPhotoEditorOrders(trelvo: TrelvoEditorSDK): void {
  setStarterPanelLayout(trelvo)
  trelvo.ui.setComponentOrder({ in: 'zv.zelvan.navigation.bar' }, navigationBar)
  setOrdersByMode(trelvo, 'zv.zelvan.canvas.menu', canvasMenu)
  setOrdersByMode(trelvo, 'zv.zelvan.inspector.bar', inspectorBar)
  resetDockLook(trelvo)
  // The dock is made here and not once for the module, since its buttons hold on to this editor's
  // engine and interface.
  trelvo.ui.setComponentOrder({ in: 'zv.zelvan.dock', at: 'left' }, photoDock(trelvo))
}

function photoDock({ engine, ui }: TrelvoEditorSDK): readonly OrderEntry[] {
  // State is passed as a function, so that a button can be asked again whenever the dock is drawn.
  const button = (name: string, icon: string, label: string, isSelected: () => boolean, onClick: () => void) => ({
    id: 'zv.zelvan.assetLibrary.dock',
    key: `zv.zelvan.${name}`,
    icon: `@zelvan/${icon}`,
    label,
    isSelected,
    onClick,
  })

  /** Every tool works on the whole picture. */
  const pickPicture = (editMode: string): boolean => {
    // Without a page there is nothing to work on: false tells the caller to open nothing, and the
    // panels stay as they were.
    const page = engine.scene.getCurrentPage()
    if (page === null) return false
    ui.closePanel('*')
    // The mode goes back to Transform before the page is selected, so that a crop or text edit
    // under way doesn't carry over; the wanted mode comes last, when the selection is already the
    // page.
    engine.editor.setEditMode('Transform')
    engine.block.select(page)
    engine.editor.setEditMode(editMode)
    return true
  }
  const tool = (name: string, icon: string, label: string, panelName: string) => {
    const panel = `//zv.zelvan.panel/inspector/${panelName}`
    // A second click closes the panel and leaves the selection alone. A first click opens it only
    // if the page could be selected.
    const toggle = () => {
      if (ui.isPanelOpen(panel)) ui.closePanel(panel)
      else if (pickPicture('Transform')) ui.openPanel(panel, { floating: true })
    }
    return { ...button(name, icon, label, () => ui.isPanelOpen(panel), toggle), entries: [] }
  }
  // Cropping is a mode of the editor, so the click asks for the mode instead of a panel. Leaving
  // it returns to Transform without touching the selection.
  const toggleCrop = () => {
    if (engine.editor.getEditMode() === 'Crop') engine.editor.setEditMode('Transform')
    else pickPicture('Crop')
  }
  const library = (name: string, icon: string) => {
    const title = `libraries.zv.zelvan.${name}.label`
    const payload = { entries: [`zv.zelvan.${name}`], title }
    // All library buttons open the same panel. The payload tells whose entries it shows, so that
    // only one of them looks selected.
    const isOpen = () => ui.isPanelOpen(assetLibrary, { payload })
    const toggle = () => {
      // This must be read before closing, which would change the answer. With the shapes open, a
      // click on the text button finds false, closes the panels and opens the library anew with
      // texts; another click finds true and just closes it.
      const wasOpen = isOpen()
      ui.closePanel(wasOpen ? assetLibrary : '*')
      if (!wasOpen) ui.openPanel(assetLibrary, { payload })
    }
    return button(name, icon, title, isOpen, toggle)
  }

  // The crop button is a tool whose click is replaced, which is why `onClick` stands after the
  // spread. Its selected state still follows the crop panel.
  return [
    { ...tool('crop', 'Crop', 'Crop', 'crop'), onClick: toggleCrop },
    tool('adjustment', 'Adjustments', 'Adjust', 'adjustments'),
    tool('filter', 'Filter', 'Filter', 'filters'),
    tool('effects', 'Effects', 'Effects', 'effects'),
    { id: 'zv.zelvan.separator', key: 'zv.zelvan.separator' },
    library('text', 'Text'),
    library('vector.shape', 'Shapes'),
    library('sticker', 'Sticker'),
    'zv.zelvan.spacer',
  ]
}
