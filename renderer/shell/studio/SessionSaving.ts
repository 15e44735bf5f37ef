import type { Design } from 'renderer/bridge'
import {
  type EditorSession,
  savedDocumentName,
  saveWithConflictCheck,
  sessionKey,
  thumbnailAfterSave,
  withSaveTimeout,
} from 'renderer/editor'
import { isJobRunning, messageOf } from 'renderer/rules'
import type { DesignSubmissions } from './DesignSubmissions'
import type { Requests } from './Requests'
import type { Workspace } from './Workspace'

const closingLimit = 45_000
const closingStep = 100

/** Stores what the editors hold: when asked to, when the person leaves, and before the window closes. */
export class SessionSaving {
  constructor(
    private readonly requests: Requests,
    private readonly workspace: Workspace,
    private readonly submissions: DesignSubmissions,
  ) {}

  /** Saves a session's editor, the one on screen by default. `keepMine` stores it over a newer version of the agent. */
  readonly saveEditorSession = async (session = this.workspace.session, keepMine = false): Promise<void> => {
    if (!session?.handle || !session.ready || session.saving || session.warming || session.taking) return
    const { handle, dirty, saveError } = session
    session.saving = true
    this.workspace.touch()
    try {
      const stored = await saveWithConflictCheck(session, {
        keepMine,
        serialize: () => withSaveTimeout(() => handle.save()),
        commit: ({ title, ...envelope }, start) =>
          this.requests.send('save', {
            id: start.id,
            tabId: start.workingTabId ?? '',
            revision: start.revision,
            ...envelope,
            documentName: savedDocumentName(nameOf(start), nameOf(session.latest), title),
            ...(keepMine && { keepMine }),
            ...(!dirty && { unchanged: true }),
          }),
      })
      // The failure before may have been told by whoever asked for the save, too.
      if (saveError && this.requests.error.current === saveError) this.requests.error.set('')
      const { openedTab } = this.workspace
      if (openedTab.current && sessionKey(openedTab.current) === sessionKey(stored)) openedTab.set(stored)
      await thumbnailAfterSave({
        shown: this.workspace.isOnScreen(session),
        take: () => handle.thumbnail(),
        store: (thumbnail) => this.storeThumbnail(stored, thumbnail),
      })
    } catch (error) {
      session.saveError = messageOf(error)
      throw error
    } finally {
      session.saving = false
      // A version of the agent that came during the save can be shown now.
      const { sessions } = this.workspace
      if (sessions.get(session.latest) === session) sessions.receive(session.latest, true)
      this.workspace.touch()
    }
  }

  readonly storeThumbnail = (design: Design, thumbnail: string): Promise<unknown> =>
    this.requests.send('updateThumbnail', {
      id: design.id,
      tabId: design.workingTabId ?? '',
      revision: design.revision,
      thumbnail,
    })

  /** Brings the picture of a tab that was left before the window could refresh it. */
  async pictureLeftTab(session: EditorSession): Promise<void> {
    const { handle, ready, dirty, saving, warming, latest } = session
    if (!handle || !ready || dirty || saving || warming || this.workspace.isPictured(latest)) return
    try {
      await this.storeThumbnail(latest, await handle.thumbnail())
    } catch {
      // It comes when the tab is looked at again.
    }
  }

  /** Saves first what an action would leave behind; does nothing for a clean or loading editor. */
  async saveIfDirty(session: EditorSession | undefined): Promise<void> {
    if (session?.handle && session.ready && session.dirty && !session.saving) await this.saveEditorSession(session)
  }

  /** Saves the editor that the person has just left, once the new view shows. */
  readonly saveWhenLeaving = (session = this.workspace.session): void => {
    if (!session) return
    const { workspace, submissions } = this
    const maySave = () => {
      const { id } = session.latest
      const { current: snapshot } = workspace.snapshot
      const isHeld = submissions.has(id) || (snapshot !== null && isJobRunning(snapshot, id))
      return session.handle !== null && !isHeld && !workspace.isOnScreen(session)
    }
    workspace.sessions.saveAfterLeaving(session, maySave, () => this.saveEditorSession(session), workspace.touch)
  }

  /** A page that is left before everything is stored asks the person first. */
  readonly refuseUnload = (event: BeforeUnloadEvent): void => {
    const sessions = [...this.workspace.sessions.entries.values()]
    if (sessions.some(({ dirty, saving }) => dirty || saving)) event.preventDefault()
  }

  /** The host wants the window closed: every edit is stored first, or the window stays open and says why. */
  readonly saveBeforeClosing = async (): Promise<void> => {
    try {
      const deadline = Date.now() + closingLimit
      for (const session of [...this.workspace.sessions.entries.values()]) {
        while (session.saving) {
          if (Date.now() > deadline) throw new Error('Saving is taking too long. Please try again.')
          await new Promise((resolve) => setTimeout(resolve, closingStep))
        }
        if (!session.dirty) continue
        if (!session.ready || !session.handle) throw new Error('The editor is not ready to save yet.')
        await this.saveEditorSession(session)
        if (session.dirty) throw new Error('The design changed while saving. Please try closing again.')
      }
      await this.requests.send('closeAfterSave')
    } catch (error) {
      await this.requests.send('closeAfterSave', { error: messageOf(error) }).catch(() => {})
    }
  }
}

const nameOf = ({ documentName, title }: Design) => documentName ?? title
