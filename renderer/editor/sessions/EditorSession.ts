import { dequal } from 'dequal'
import type { Design } from 'renderer/bridge'
import type { EditorSurfaceHandle } from '../surface/EditorSurfaceHandle'
import type { EditorWork } from './WorkUnderWay'

/** Who may change a design beside an editor: the agent, or the person in another window. */
export type Author = 'agent' | 'window'

/** One cached editor of a design tab, with what the person has not saved yet. `EditorSessions` alone writes it. */
export interface EditorSession {
  /** The stored design that the editor stands at: the one that it saved last, else the one that it was given. */
  readonly source: Design
  /** The newest design received for this tab. */
  readonly latest: Design
  /** Whose scene the newest design has, if it isn't this editor's. */
  readonly latestFrom: Author
  readonly dirty: boolean
  readonly ready: boolean
  readonly saving: boolean
  /** The editor stays until it is there, and the person has decided about it. */
  readonly work: EditorWork
  /** Raised to build the editor anew. */
  readonly generation: number
  /** Counts edits, so that a save sees whether more of them came meanwhile. */
  readonly changes: number
  /** Scene texts on their way to the host, the latest last. The editor stands at the one that is stored, whoever tells so. */
  readonly serialized: readonly string[]
  readonly saveError: string
  readonly handle: EditorSurfaceHandle | null
  /** There is no scene to show yet; the editor is being built out of sight. */
  readonly warming: boolean
  /** The editor is going over to the agent's version. */
  readonly taking: boolean
  /** A scene that the editor failed to show and is not given again. */
  readonly rejected: string | null
  readonly container: HTMLElement | null
  readonly viewedAt?: number
}

export const newSession = (design: Design): EditorSession => ({
  source: design,
  latest: design,
  latestFrom: 'agent',
  dirty: false,
  ready: false,
  saving: false,
  work: 'none',
  generation: 0,
  changes: 0,
  serialized: [],
  saveError: '',
  handle: null,
  warming: !hasScene(design),
  taking: false,
  rejected: null,
  container: null,
})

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

/** What is stored isn't what this editor stands at. */
export const agentChanged = ({ latest, source }: EditorSession) => !sameScene(latest.scene, source.scene)

export const hasConflict = (session: EditorSession) => session.dirty && agentChanged(session)

export const conflictNotice = (session: EditorSession) =>
  hasConflict(session) ? conflictTexts[session.latestFrom] : ''

const conflictTexts: Readonly<Record<Author, string>> = {
  agent:
    "The agent changed this design while this editor had unsaved edits. The editor still shows your version, not the agent's.",
  window:
    'Another window changed this design while this editor had unsaved edits. The editor still shows your version, not the other one.',
}

/** The agent never changes a design without a word in the chat; whoever saves by hand does. */
export function authorOf(design: Design, before: Design, busy: boolean): Author {
  const [now, then] = [design.messages ?? [], before.messages ?? []]
  const isSilent = now.length > 0 && now.length === then.length && dequal(now.at(-1), then.at(-1))
  const isAtWork = busy || now.at(-1)?.progress?.finishedAt === null
  return isSilent && !isAtWork ? 'window' : 'agent'
}

export const sameScene = (one: string | null | undefined, other: string | null | undefined) =>
  (one ?? null) === (other ?? null)
