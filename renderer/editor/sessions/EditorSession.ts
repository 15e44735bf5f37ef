import type { Design } from 'renderer/bridge'
import type { EditorSurfaceHandle } from '../EditorSurface'

/** One cached editor of a design tab, with what the person has not saved yet. The cache and the window write it. */
export interface EditorSession {
  /** The design whose revision the editor was built from or took last. */
  source: Design
  /** The newest design received for this tab. */
  latest: Design
  dirty: boolean
  ready: boolean
  saving: boolean
  /** Raised to build the editor anew. */
  generation: number
  /** Counts edits, so that a save sees whether more of them came meanwhile. */
  changes: number
  /** The scene text that the last save wrote. */
  serialized: string | null
  saveError: string
  handle: EditorSurfaceHandle | null
  /** There is no scene to show yet; the editor is being built out of sight. */
  warming: boolean
  /** The editor is going over to the agent's version. */
  taking: boolean
  /** A scene that the editor failed to show and is not given again. */
  rejected: string | null
  container: HTMLElement | null
  viewedAt?: number
}

export function createSession(design: Design): EditorSession {
  return {
    source: design,
    latest: design,
    dirty: false,
    ready: false,
    saving: false,
    generation: 0,
    changes: 0,
    serialized: null,
    saveError: '',
    handle: null,
    warming: !hasScene(design),
    taking: false,
    rejected: null,
    container: null,
  }
}

type TabOfDesign = Pick<Design, 'id' | 'workingTabId'>

export const sessionKey = ({ id, workingTabId }: TabOfDesign) => (workingTabId ? `${id}/${workingTabId}` : id)

export const hasScene = (design: Design) => typeof design.scene === 'string'

export const sceneShown = (session: EditorSession | null | undefined) =>
  session != null && hasScene(session.source) && !session.warming

/** Until there is a scene, the editor is built over its place without being seen or touched. */
export const sessionContainerStyle = (session: EditorSession) =>
  sceneShown(session)
    ? 'width:100%;height:100%;min-width:0;min-height:0'
    : 'position:absolute;inset:0;visibility:hidden;opacity:0;pointer-events:none'

/** The stored design has a scene that this editor neither shows nor wrote. */
export const agentChanged = ({ latest, source, serialized }: EditorSession) =>
  !sameScene(latest.scene, source.scene) && !sameScene(latest.scene, serialized)

export const hasConflict = (session: EditorSession) => session.dirty && agentChanged(session)

export const conflictNotice = (session: EditorSession) => (hasConflict(session) ? conflictText : '')

const conflictText =
  "The agent changed this design while this editor had unsaved edits. The editor still shows your version, not the agent's."

export const sameScene = (one: string | null | undefined, other: string | null | undefined) =>
  (one ?? null) === (other ?? null)
