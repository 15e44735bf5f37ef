import { messageOf } from 'basics/words'
import { type Design, hostMissingMessage, invoke, newerVersionMessage } from 'renderer/bridge'
import { isBeingStored, type Loss, refuseLosses } from 'renderer/interface'
import { type EditorSession, hasConflict } from '../sessions/EditorSession'
import type { EditorSessions } from '../sessions/EditorSessions'
import { runAfterSave, type Submissions } from './runAfterSave'
import { savePayload, thumbnailAfterSave, withSaveTimeout } from './saveSteps'

const closingLimit = 45_000
const closingStep = 100

/** What saving needs to know of the window around the editors. */
interface EditorWindow {
  readonly sessions: EditorSessions
  /** Of the document that the workspace shows, or would show. */
  readonly session: EditorSession | undefined
  isOnScreen(session: EditorSession): boolean
  /** What is deleted in another window can't take its edits any more. */
  isDeleted(design: Design): boolean
  /** Whether lists have a picture of this very revision. */
  isPictured(design: Design): boolean
  isJobRunning(designId: string): boolean
  /** A save has made this of a design. */
  takeStored(design: Design): void
  /** Views of editors render again. */
  touch(): void
}

/** A save is under way, or a file of the person's is. */
const isStoring = ({ saving, work }: EditorSession) => saving || work === 'uploading'

function lossOf(session: EditorSession): Loss | undefined {
  if (session.dirty) return 'unsaved'
  if (isStoring(session)) return 'storing'
  return session.work === 'generating' ? 'generating' : undefined
}

/** Stores what the editors hold: when asked to, when the person leaves, and before the window closes. */
export class SessionSaving {
  /** With edits that could not be stored when they should have been: the host was away, or the agent had the design. */
  private readonly owed = new Set<EditorSession>()

  constructor(
    private readonly window: EditorWindow,
    private readonly submissions: Submissions,
    /** Takes a failure back that has been made up for, wherever it is told. */
    private readonly forgetError: (message: string) => void,
  ) {}

  /** Saves a session's editor, the one on screen by default. `keepMine`: over the newer version that the person was told of. */
  readonly saveEditorSession = async (session = this.window.session, keepMine = false): Promise<void> => {
    if (!session?.handle || !session.ready || session.saving || session.warming || session.taking) return
    const { handle, saveError } = session
    const { sessions, touch } = this.window
    try {
      const saved = sessions.whileSaving(session, async () => {
        // An edit that is told of during the save would count as one that came after it.
        await withSaveTimeout(() => handle.caughtUp())
        const { dirty } = session
        const stored = await sessions.saveWithConflictCheck(session, {
          keepMine,
          serialize: () => withSaveTimeout(() => handle.save()),
          commit: (envelope, start) =>
            invoke('save', {
              ...savePayload(envelope, start, session.latest),
              ...(keepMine && { keepMine }),
              ...(!dirty && { unchanged: true }),
            }),
        })
        // The failure before may have been told by whoever asked for the save, too.
        if (saveError) this.forgetError(saveError)
        this.window.takeStored(stored)
        // What is kept of these edits goes at once: after the picture the window may be gone.
        touch()
        await thumbnailAfterSave({
          shown: this.window.isOnScreen(session),
          take: () => handle.thumbnail(),
          store: (thumbnail) => this.storeThumbnail(stored, thumbnail),
        })
      })
      touch()
      await saved
    } catch (error) {
      // A host that is back may know a version of this very editor that its answer never told of.
      if ([hostMissingMessage, newerVersionMessage].includes(messageOf(error))) this.owed.add(session)
      throw error
    } finally {
      touch()
    }
  }

  readonly storeThumbnail = (design: Design, thumbnail: string): Promise<unknown> =>
    invoke('updateThumbnail', {
      id: design.id,
      tabId: design.workingTabId ?? '',
      revision: design.revision,
      thumbnail,
    })

  /** Brings the picture of a tab that was left before the window could refresh it. */
  async pictureLeftTab(session: EditorSession): Promise<void> {
    const { handle, ready, dirty, saving, warming, latest } = session
    if (!handle || !ready || dirty || saving || warming || this.window.isPictured(latest)) return
    try {
      await this.storeThumbnail(latest, await handle.thumbnail())
    } catch {
      // It comes when the tab is looked at again.
    }
  }

  /** Saves first what an action would leave behind; does nothing for a clean or loading editor. */
  async saveIfDirty(session: EditorSession | undefined): Promise<void> {
    if (session?.dirty) await this.saveEditorSession(session)
  }

  /** What is thrown away comes back as the person left it. An editor that can't save keeps nobody from deleting. */
  readonly saveForTrash = async (designId: string, tabId?: string): Promise<void> => {
    const isMeant = ({ latest }: EditorSession) => tabId === undefined || latest.workingTabId === tabId
    const held = this.window.sessions.of(designId).filter(isMeant)
    await Promise.allSettled(held.map((session) => this.saveIfDirty(session)))
  }

  /** Runs an action once the shown editor of this design is stored; false when a save or another submission is under way. */
  readonly afterSave = (designId: string, action: () => Promise<unknown>): Promise<boolean> => {
    const { session } = this.window
    const own = session?.latest.id === designId ? session : undefined
    return runAfterSave(designId, own, this.submissions, (dirty) => this.saveEditorSession(dirty), action)
  }

  /** Saves the editor that the person has just left, once the new view shows. */
  readonly saveWhenLeaving = (session = this.window.session): void => {
    if (!session) return
    requestAnimationFrame(() =>
      setTimeout(() => {
        if (!this.window.isOnScreen(session)) this.saveSoon(session)
      }),
    )
  }

  /** Saves edits without being asked, as soon as the design is free for that. */
  readonly saveSoon = (session: EditorSession): void => {
    this.owed.add(session)
    this.saveOwed()
  }

  /** Also to be called when the host reports: it is back, or the agent has done. */
  readonly saveOwed = (): void => {
    const { window, submissions } = this
    for (const session of [...this.owed]) {
      const { latest, ready, saving, dirty } = session
      const mayBeSaved = ready && !saving && !submissions.has(latest.id) && !window.isJobRunning(latest.id)
      const isDue =
        dirty && !hasConflict(session) && window.sessions.get(latest) === session && !window.isDeleted(latest)
      if (isDue && !mayBeSaved) continue
      this.owed.delete(session)
      // The session keeps what made it fail, and the window tells that.
      if (isDue) this.saveEditorSession(session).catch(() => {})
    }
  }

  /** What would go with the window. */
  readonly losses = (): (readonly [EditorSession, Loss])[] =>
    this.sessions.flatMap((session) => {
      const loss = lossOf(session)
      return loss ? [[session, loss]] : []
    })

  /** The host wants the window closed: every edit is stored first, or the window stays open and says why. */
  readonly saveBeforeClosing = async (): Promise<void> => {
    try {
      const deadline = performance.now() + closingLimit
      const whileIt = async (isUnderWay: () => boolean) => {
        while (isUnderWay() && performance.now() < deadline)
          await new Promise((resolve) => setTimeout(resolve, closingStep))
      }
      for (const session of this.sessions) {
        await whileIt(() => isStoring(session))
        if (isStoring(session)) throw new Error('Saving is taking too long. Please try again.')
        // An editor tells of an edit a moment later; one that can't tell any more has no say in the closing.
        if (session.ready && this.window.isOnScreen(session))
          await withSaveTimeout(async () => session.handle?.caughtUp()).catch(() => {})
        if (!session.dirty) continue
        if (!session.ready || !session.handle) throw new Error('The editor is not ready to save yet.')
        await this.saveEditorSession(session)
        if (session.dirty) throw new Error('The design changed while saving. Please try closing again.')
      }
      await whileIt(isBeingStored)
      refuseLosses()
      await invoke('closeAfterSave')
    } catch (error) {
      await invoke('closeAfterSave', { error: messageOf(error) }).catch(() => {})
    }
  }

  private get sessions(): readonly EditorSession[] {
    const { sessions, isDeleted } = this.window
    return [...sessions.entries.values()].filter(({ latest }) => !isDeleted(latest))
  }
}
