import type { StyleEdit } from 'renderer/bridge'

/** Whether the person typed what an edit sets, such as a name. Notes wait in their own field until they are saved. */
export function writesText(edit: StyleEdit): boolean {
  switch (edit.op) {
    case 'colourName':
    case 'imagery':
      return true
    case 'imageryTag':
      return !!edit.add
    case 'logoEntry':
      return edit.name !== undefined || edit.usage !== undefined
    case 'colorUse':
      return typeof edit.note === 'string'
    case 'graphic':
      return edit.uses !== undefined
    case 'textDetail':
      return edit.run !== undefined || edit.list?.marker !== undefined
    case 'pairing':
      return typeof edit.name === 'string'
    default:
      return false
  }
}
