/*
 * Adds an icon set and notes it in global state under the set's id, so repeated calls do nothing.
 */
import type { EditorObject } from 'editor-kit/ui/editor-context'

/** For icons that several plugins bring. */
export function addIconSetOnce({ ui }: EditorObject, iconSetId: string, svg: string): void {
  const key = `${iconSetId}.iconSetAdded`
  if (ui.experimental.hasGlobalStateValue(key)) return
  ui.addIconSet(iconSetId, svg)
  ui.experimental.setGlobalStateValue(key, true)
}
