import { type Design, keepUnchanged, type Snapshot } from 'renderer/bridge'
import { type EditorSession, EditorSessions, sessionKey, shownDesign } from 'renderer/editor'
import { isJobRunning } from 'renderer/rules'
import type { Navigation } from './Navigation'
import { Watched } from './Watched'

/** What the workspace shows: the active design, through the tab that the person looks at, with that tab's editor. */
export class Workspace {
  readonly sessions = new EditorSessions()
  /** Raised when a cached editor changed, since the cache's entries are written in place. */
  readonly sessionsVersion = new Watched(0)
  /** The design seen through a selected tab that the agent doesn't work in. */
  readonly openedTab = new Watched<Design | null>(null)
  /** The element that holds the editor on screen. */
  readonly editorPlace = new Watched<HTMLElement | null>(null)

  /** The element for what that editor has to tell. */
  readonly noticesPlace = new Watched<HTMLElement | null>(null)

  readonly placeEditor = (element: HTMLElement | null): void => this.editorPlace.set(element)
  readonly placeNotices = (element: HTMLElement | null): void => this.noticesPlace.set(element)

  constructor(
    readonly snapshot: Watched<Snapshot | null>,
    private readonly navigation: Navigation,
  ) {}

  /** Views of editors render again. */
  readonly touch = (): void => this.sessionsVersion.set(this.sessionsVersion.current + 1)

  get active(): Design | null {
    return this.snapshot.current?.active ?? null
  }

  get design(): Design | null {
    return shownDesign(this.active, this.openedTab.current) ?? null
  }

  get session(): EditorSession | undefined {
    return this.sessions.get(this.design)
  }

  /** An editor that the person has left and that could not be saved. */
  get leftUnsaved(): EditorSession | undefined {
    return [...this.sessions.entries.values()].find(
      (each) => each.dirty && each.saveError && !this.isOnScreen(each) && !this.isDeleted(each.latest),
    )
  }

  isOnScreen(session: EditorSession): boolean {
    return this.navigation.view.current === 'Editor' && this.session === session
  }

  /** Whether a design is gone, or the tab of it that is looked at. */
  readonly isDeleted = ({ id, workingTabId }: Pick<Design, 'id' | 'workingTabId'>): boolean => {
    const { active, snapshot } = this
    const design = active?.id === id ? active : snapshot.current?.documents.find((each) => each.id === id)
    return !design || (!!workingTabId && design.tabs?.some((tab) => tab.id === workingTabId) === false)
  }

  /** Whether lists have a picture of this very revision. */
  isPictured({ id, workingTabId, revision }: Design): boolean {
    const summary = this.snapshot.current?.documents.find((each) => each.id === id)
    const tab = summary?.tabs?.find((each) => each.id === workingTabId)
    const ofDesign = summary?.workingTabId === workingTabId && summary?.thumbnailRevision === revision
    return ofDesign || tab?.thumbnailRevision === revision
  }

  isJobRunning(designId: string): boolean {
    const { current } = this.snapshot
    return current !== null && isJobRunning(current, designId)
  }

  /** A save has made this of a design. */
  takeStored(stored: Design): void {
    const { openedTab } = this
    if (openedTab.current && sessionKey(openedTab.current) === sessionKey(stored)) openedTab.set(stored)
  }

  receive(design: Design, busy = false): void {
    this.sessions.receive(design, busy)
    this.touch()
  }

  /** Takes a pull or a push. Editors of designs that are gone go too, unless they hold unsaved edits. */
  readonly takeSnapshot = (pushed: Snapshot): void => {
    const snapshot = keepUnchanged(this.snapshot.current, pushed)
    this.snapshot.set(snapshot)
    const { active, busy, documents } = snapshot
    if (active) this.sessions.receive(active, busy)
    const listed = new Set(documents.map(({ id }) => id))
    for (const session of [...this.sessions.entries.values()]) {
      const { id } = session.latest
      if (id !== active?.id && !listed.has(id) && !session.dirty && !session.saving) this.sessions.drop(session)
    }
    this.touch()
  }
}
