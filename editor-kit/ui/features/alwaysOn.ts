/** Features that are on whatever the design. */
export const alwaysOn: readonly string[] = [
  ...['navigation', 'navigation.back', 'navigation.close', 'navigation.undoRedo', 'navigation.zoom'],
  ...['navigation.actions', 'navigation.documentSettings', 'keyboard.shortcuts'],
  ...['placeholder.arrange', 'placeholder.arrange.resize', 'placeholder.text.edit', 'placeholder.text.character'],
  ...['page', 'page.clipContent', 'page.settings', 'page.bleedMargin', 'page.bleedColor'],
  ...['page.printMarks', 'page.printMarks.crop', 'page.printMarks.registration'],
  ...['page.printMarks.safetyMargin', 'page.printMarks.safetyMargin.color'],
  ...['scene.layout', 'scene.layout.horizontal', 'scene.layout.vertical', 'scene.layout.free', 'scene.layout.spacing'],
  ...['scene.fontSizeUnit', 'text', 'shape.edit'],
  ...['vectorEdit', 'vectorEdit.moveMode', 'vectorEdit.addMode', 'vectorEdit.deleteMode', 'vectorEdit.bendMode'],
  ...['vectorEdit.mirrorMode', 'vectorEdit.done', 'crop.panel.autoOpen'],
  ...['inspector', 'inspector.toggle', 'settings', 'library.panel', 'dock'],
  ...['layerList', 'layerList.panel', 'layerList.pages', 'layerList.layers', 'layerList.combined'],
  ...['layerList.visibility', 'layerList.lock', 'layerList.reorder', 'layerList.rename', 'layerList.menu'],
  ...['layerList.thumbnails', 'notifications', 'notifications.undo', 'notifications.redo'],
  ...['transform', 'rulers', 'canvas', 'canvas.bar', 'dragAndDrop', 'dragAndDrop.asset'],
]
