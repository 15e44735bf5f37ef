import type { Design } from 'renderer/bridge'
import type { ShownRevision } from '../EditorSurface'
import { createSession, type EditorSession, hasConflict, hasScene, sameScene, sessionKey } from './EditorSession'
import { editorsToKeep } from './editorsToKeep'

/** What a library changed about a design, with the host's answer. */
type LibraryAction = 'renameDesign' | 'deleteDesign' | (string & {})

/**
 * The window's cache of mounted editors, one for each design tab. It decides which revision an editor shows, so that the
 * agent never overwrites an edit by hand, nor a stale edit the agent's work. A true answer asks the window to render again.
 */
export class EditorSessions {
  readonly entries = new Map<string, EditorSession>()
  private views = 0

  get(design: Design | null | undefined): EditorSession | undefined {
    return design ? this.entries.get(sessionKey(design)) : undefined
  }

  of(designId: string): EditorSession[] {
    return [...this.entries.values()].filter(({ latest }) => latest.id === designId)
  }

  drop(session: EditorSession): void {
    session.container?.remove()
    const key = sessionKey(session.latest)
    if (this.entries.get(key) === session) this.entries.delete(key)
  }

  /** Takes a design as the host has it now. `busy`: the agent works on it, or the person just sent a message. */
  receive(design: Design, busy = false): EditorSession {
    const key = sessionKey(design)
    const known = this.entries.get(key)
    if (!known) {
      const session = createSession(design)
      this.entries.set(key, session)
      return session
    }
    if (design.revision >= known.latest.revision) update(known, design, busy)
    return known
  }

  changed(session: EditorSession): boolean {
    if (session.warming) return false
    session.dirty = true
    session.changes++
    return true
  }

  /** The editor is back at what is stored. */
  unchanged(session: EditorSession): boolean {
    if (!session.dirty || session.saving) return false
    session.dirty = false
    session.changes++
    return true
  }

  revisionShown(session: EditorSession): boolean {
    if (!session.warming && !session.taking) return false
    session.warming = false
    if (session.taking) {
      session.taking = false
      giveUpEdits(session)
    }
    return true
  }

  /** An editor that could not be built says why in its own place, which is out of sight while it is warming. */
  buildFailed(session: EditorSession): boolean {
    if (!session.warming) return false
    session.warming = false
    return true
  }

  /** Remembers a scene that could not be shown, and what is on screen in its place. */
  rejectRevision(session: EditorSession, shown: ShownRevision): void {
    session.rejected = session.source.scene ?? null
    session.taking = false
    session.source = { ...session.source, scene: shown.scene ?? null, archiveUrl: shown.archiveUrl }
  }

  /** Gives up the unsaved edits in favour of the agent's version. */
  takeLatest(session: EditorSession): boolean {
    if (!hasConflict(session) || session.saving) return false
    showInstead(session, session.latest)
    if (session.ready && session.handle) session.taking = true
    else {
      giveUpEdits(session)
      remount(session)
    }
    return true
  }

  /** The design's other tabs whose edits are held back by a newer version. */
  heldBackIn(designId: string, shown: EditorSession | null | undefined): string[] {
    return this.of(designId)
      .filter((session) => session !== shown && hasConflict(session))
      .flatMap(({ latest }) => latest.workingTabId ?? [])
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
          session.latest = sameTab ? answer : { ...session.latest, title: answer.title }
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
    if (session.viewedAt !== this.views) session.viewedAt = ++this.views
  }

  /** Drops the clean editors that don't fit beside the one on screen. */
  evict(shown: EditorSession | null | undefined): boolean {
    const mounted = [...this.entries.values()].filter(({ container }) => container)
    const kept = editorsToKeep(shown, mounted)
    const dropped = mounted.filter((session) => !kept.has(session))
    for (const session of dropped) this.drop(session)
    return dropped.length > 0
  }

  /** Saves an editor that the person has left, a moment later, so that the new view shows first. */
  saveAfterLeaving(
    session: EditorSession,
    maySave: () => boolean,
    save: () => Promise<unknown>,
    done: () => void,
    schedule: (run: () => void) => void = afterNextFrame,
  ): void {
    schedule(async () => {
      const { ready, dirty, warming, saving, latest } = session
      if (this.get(latest) !== session || !ready || !dirty || warming || saving || !maySave()) return
      try {
        await save()
        session.saveError = ''
      } catch (error) {
        session.saveError = error instanceof Error ? error.message : String(error)
      }
      done()
    })
  }
}

function update(session: EditorSession, design: Design, busy: boolean): void {
  const { source } = session
  session.latest = design
  if (session.taking) {
    if (!sameScene(design.scene, source.scene)) showInstead(session, design)
    return
  }
  if (!hasScene(design) && !hasScene(source)) session.source = design
  if (session.dirty || session.saving) return

  const sameSetup = design.config?.setup === source.config?.setup
  const newScene = !sameScene(design.scene, source.scene) && !sameScene(design.scene, session.serialized)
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

function showInstead(session: EditorSession, design: Design): void {
  session.source = design
  session.rejected = null
}

function remount(session: EditorSession): void {
  session.ready = false
  session.generation++
  session.warming = !hasScene(session.source)
}

function giveUpEdits(session: EditorSession): void {
  session.dirty = false
  session.changes++
  session.saveError = ''
}

const afterNextFrame = (run: () => void) => void requestAnimationFrame(() => setTimeout(run))
