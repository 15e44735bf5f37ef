import { messageOf } from 'basics/words'
import { type Design, newerVersionMessage } from 'renderer/bridge'
import type { EditorSaveEnvelope, EditorSurfaceHandle, ShownRevision } from '../surface/EditorSurfaceHandle'
import {
  type Author,
  agentChanged,
  authorOf,
  type EditorSession,
  hasConflict,
  hasScene,
  newSession,
  sameScene,
  sessionKey,
} from './EditorSession'
import { editorsToKeep } from './editorsToKeep'
import type { EditorWork } from './WorkUnderWay'

interface SaveSteps {
  serialize(): Promise<EditorSaveEnvelope>
  /** Stores the envelope over the design as it was when the save began. */
  commit(envelope: EditorSaveEnvelope, start: Design): Promise<Design>
  readonly keepMine?: boolean
}

/** What a library changed about a design, with the host's answer. */
type LibraryAction = 'renameDesign' | 'deleteDesign' | (string & {})

/**
 * The window's cache of mounted editors, one for each design tab. It decides which revision an editor shows, so that the
 * agent never overwrites an edit by hand, nor a stale edit the agent's work. A true answer asks the window to render again.
 */
export class EditorSessions {
  private readonly cache = new Map<string, EditorSession>()
  private views = 0

  get entries(): ReadonlyMap<string, EditorSession> {
    return this.cache
  }

  get(design: Design | null | undefined): EditorSession | undefined {
    return design ? this.entries.get(sessionKey(design)) : undefined
  }

  of(designId: string): EditorSession[] {
    return [...this.entries.values()].filter(({ latest }) => latest.id === designId)
  }

  drop(session: EditorSession): void {
    session.container?.remove()
    const key = sessionKey(session.latest)
    if (this.entries.get(key) === session) this.cache.delete(key)
  }

  /** Takes a design as the host has it now. `busy`: the agent works on it, or the person just sent a message. */
  receive(design: Design, busy = false): EditorSession {
    const key = sessionKey(design)
    const known = this.entries.get(key)
    if (!known) {
      const session = newSession(design)
      this.cache.set(key, session)
      return session
    }
    if (design.revision >= known.latest.revision) update(known, design, busy)
    return known
  }

  /** The element that holds the editor, wherever it stands in the window. */
  containerOf(session: EditorSession): HTMLElement {
    const container = session.container ?? document.createElement('div')
    write(session, { container })
    return container
  }

  mounted(session: EditorSession, handle: EditorSurfaceHandle | null): void {
    write(session, { handle })
  }

  editorReady(session: EditorSession): void {
    write(session, { ready: true })
  }

  /** Only the first edit after a save is news. */
  changed(session: EditorSession): boolean {
    const { warming, dirty, changes } = session
    if (warming) return false
    write(session, { dirty: true, changes: changes + 1 })
    return !dirty
  }

  /** The editor is back at what is stored. */
  unchanged(session: EditorSession): boolean {
    if (!session.dirty || session.saving) return false
    write(session, { dirty: false, changes: session.changes + 1 })
    return true
  }

  /** What came meanwhile from the agent is shown when nothing is in the making any more. */
  worksOn(session: EditorSession, work: EditorWork): void {
    write(session, { work })
    if (!isComing(work) && this.get(session.latest) === session) this.receive(session.latest, true)
  }

  revisionShown(session: EditorSession): boolean {
    const { warming, taking } = session
    if (!warming && !taking) return false
    write(session, { warming: false, taking: false })
    if (taking) giveUpEdits(session)
    return true
  }

  /** An editor that could not be built says why in its own place, which is out of sight while it is warming. */
  buildFailed(session: EditorSession): boolean {
    if (!session.warming) return false
    write(session, { warming: false })
    return true
  }

  /** Remembers a scene that could not be shown, and what is on screen in its place. */
  rejectRevision(session: EditorSession, shown: ShownRevision): void {
    const { source } = session
    write(session, {
      rejected: source.scene ?? null,
      taking: false,
      source: { ...source, scene: shown.scene ?? null, archiveUrl: shown.archiveUrl },
    })
  }

  /** Gives up the unsaved edits in favour of the agent's version. */
  takeLatest(session: EditorSession): boolean {
    if (!hasConflict(session) || session.saving) return false
    showInstead(session, session.latest)
    if (session.ready && session.handle) write(session, { taking: true })
    else {
      giveUpEdits(session)
      remount(session)
    }
    return true
  }

  /** The design's other tabs whose edits are held back by a newer version, and whose that is. */
  heldBackIn(designId: string, shown: EditorSession | null | undefined): ReadonlyMap<string, Author> {
    const held = this.of(designId).filter((session) => session !== shown && hasConflict(session))
    return new Map(
      held.flatMap(({ latest, latestFrom }) => (latest.workingTabId ? [[latest.workingTabId, latestFrom]] : [])),
    )
  }

  tabRemoved(designId: string, tabId: string): boolean {
    const session = this.entries.get(sessionKey({ id: designId, workingTabId: tabId }))
    if (session) this.drop(session)
    return session !== undefined
  }

  afterLibraryAction(designId: string, action: LibraryAction, answer?: Design | null): boolean {
    const sessions = this.of(designId)
    switch (action) {
      case 'renameDesign':
        if (!answer) return false
        for (const session of sessions) {
          const sameTab = sessionKey(session.latest) === sessionKey(answer)
          write(session, { latest: sameTab ? answer : { ...session.latest, title: answer.title } })
        }
        return sessions.length > 0
      case 'deleteDesign':
        for (const session of sessions) this.drop(session)
        return true
      default:
        return false
    }
  }

  viewed(session: EditorSession): void {
    if (session.viewedAt !== this.views) write(session, { viewedAt: ++this.views })
  }

  /** Drops the clean editors that don't fit beside the one on screen. */
  evict(shown: EditorSession | null | undefined): boolean {
    const mounted = [...this.entries.values()].filter(({ container }) => container)
    const kept = editorsToKeep(shown, mounted)
    const dropped = mounted.filter((session) => !kept.has(session))
    for (const session of dropped) this.drop(session)
    return dropped.length > 0
  }

  /**
   * Marks a session while it is being saved, and keeps what made that fail. A version of the agent that came meanwhile is shown
   * afterwards.
   */
  async whileSaving(session: EditorSession, save: () => Promise<unknown>): Promise<void> {
    write(session, { saving: true })
    try {
      await save()
    } catch (error) {
      write(session, { saveError: messageOf(error) })
      throw error
    } finally {
      write(session, { saving: false })
      if (this.get(session.latest) === session) this.receive(session.latest, true)
    }
  }

  async saveWithConflictCheck(
    session: EditorSession,
    { serialize, commit, keepMine = false }: SaveSteps,
  ): Promise<Design> {
    const { latest: start, changes } = session
    if (!keepMine && agentChanged(session)) throw new Error(newerVersionMessage)
    const envelope = await serialize()
    const { serialized } = session
    if (serialized.at(-1) !== envelope.scene) write(session, { serialized: [...serialized, envelope.scene] })
    const stored = await commit(envelope, start)
    // A revision of the agent may have arrived while this one was being stored; the newer one stays the latest.
    if (stored.revision >= session.latest.revision) write(session, { latest: stored })
    standAt(session, stored)
    write(session, { saveError: '', dirty: session.changes !== changes })
    return stored
  }

  /** The person has read why the session could not be saved. */
  forgetSaveError(session: EditorSession): void {
    write(session, { saveError: '' })
  }
}

const isComing = (work: EditorWork) => work === 'generating' || work === 'uploading'

function write(session: EditorSession, change: Partial<EditorSession>): void {
  Object.assign(session, change)
}

function update(session: EditorSession, design: Design, busy: boolean): void {
  if (!sameScene(design.scene, session.latest.scene))
    write(session, { latestFrom: authorOf(design, session.latest, busy) })
  write(session, { latest: design })
  // The host tells of a stored scene before it answers the save, and also when that answer gets lost.
  const { serialized } = session
  const stored = serialized.lastIndexOf(design.scene ?? '')
  if (stored >= 0) {
    standAt(session, design)
    write(session, { serialized: serialized.slice(stored + 1) })
  }
  const { source } = session
  const newScene = !sameScene(design.scene, source.scene)
  if (session.taking) {
    if (newScene) showInstead(session, design)
    return
  }
  if (!hasScene(design) && !hasScene(source)) write(session, { source: design })
  if (session.dirty || session.saving || isComing(session.work)) return
  const sameSetup = design.config?.setup === source.config?.setup
  if (sameSetup && !newScene) return

  const sameFile = Boolean(design.designUri) && design.designUri === source.designUri
  if (sameSetup && session.ready && session.handle && (busy || sameFile)) {
    // The mounted editor takes the new scene in place, unless it has failed on that very one before.
    if (session.rejected === null || !sameScene(design.scene, session.rejected)) showInstead(session, design)
    return
  }
  showInstead(session, design)
  const stillMounting = sameSetup && busy && session.container && !session.ready
  if (!stillMounting) remount(session)
}

/** What the editor wrote is stored. Its setup and page size were the editor's own, and need no new one. */
function standAt(session: EditorSession, stored: Design): void {
  write(session, { source: { ...stored, config: session.source.config }, serialized: [] })
}

function showInstead(session: EditorSession, design: Design): void {
  write(session, { source: design, rejected: null, serialized: [] })
}

function remount(session: EditorSession): void {
  write(session, { ready: false, generation: session.generation + 1, warming: !hasScene(session.source) })
}

function giveUpEdits(session: EditorSession): void {
  write(session, { dirty: false, changes: session.changes + 1, saveError: '' })
}
