import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'

const nothingYet = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg"/>'

/**
 * Finds what a page can load for a picture that is named as designs name their files. The panel draws itself again once that is
 * known.
 */
export function shownPictures({ engine, ui }: EditorObject, stateId: string) {
  const asked = new Set<string>()
  const find = async (uri: string) => {
    const address = await engine.editor.getAbsoluteURI(uri)
    const known = ui.experimental.getGlobalStateValue(stateId, {})
    ui.experimental.setGlobalStateValue(stateId, { ...known, [uri]: address })
  }
  return ({ experimental }: BuilderRenderContext, uri: string): string => {
    if (/^(?:https?|data|blob):/.test(uri)) return uri
    const { value: known } = experimental.global<Readonly<Record<string, string>>>(stateId, {})
    if (!asked.has(uri)) find(uri).catch(() => {})
    asked.add(uri)
    return known[uri] ?? nothingYet
  }
}
