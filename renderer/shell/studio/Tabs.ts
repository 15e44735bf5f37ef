import type { AnswerOf, Design, PayloadOf } from 'renderer/bridge'
import { copyResults, hasConflict, type SessionSaving } from 'renderer/editor'
import { announce } from 'renderer/interface'
import { closedTabs, isJobRunning, openTabs, reorderTabIds, tabName } from 'renderer/rules'
import { PassingNotice } from './PassingNotice'
import type { Requests } from './Requests'
import type { Workspace } from './Workspace'

type TabChannel =
  | 'tabSelect'
  | 'tabClose'
  | 'tabReopen'
  | 'tabDuplicate'
  | 'tabDesignWithStyle'
  | 'tabDuplicateStyle'
  | 'tabDelete'
  | 'tabRename'
  | 'tabReorder'

interface ClosedTab {
  readonly designId: string
  readonly tabId: string
  readonly name: string
}

/** What the person does with the documents of the open design. */
export class Tabs {
  /** The tab that was closed just now and can come back. */
  readonly justClosed = new PassingNotice<ClosedTab>()
  /** The tab that the person asked for last, until it shows. */
  private wanted: string | undefined
  /** The order of the tabs that is on its way to the host. */
  private order: readonly string[] = []

  constructor(
    private readonly requests: Requests,
    private readonly workspace: Workspace,
    private readonly saving: SessionSaving,
  ) {}

  /** The tab that the person looks at, or will once the one before is stored. */
  get selected(): string | undefined {
    return this.wanted ?? this.workspace.active?.selectedTabId ?? undefined
  }

  readonly select = async (tabId: string): Promise<void> => {
    const { active, session } = this.workspace
    if (!active || this.selected === tabId) return
    await this.headFor(tabId, async () => {
      // What a newer version holds back stays in its editor until the person has chosen, who may look around before.
      if (session && !hasConflict(session)) await this.saving.saveIfDirty(session)
      if (this.wanted === tabId) await this.change('tabSelect', { tabId }, active)
    })
  }

  /** A tab named in the chat: a closed one comes back. */
  readonly show = async (tabId: string): Promise<void> => {
    const { active } = this.workspace
    if (active && closedTabs(active).some(({ id }) => id === tabId)) await this.reopen(tabId)
    else await this.select(tabId)
  }

  readonly close = async (tabId: string): Promise<void> => {
    const { active } = this.workspace
    const tab = openTabs(active).find(({ id }) => id === tabId)
    if (!active || !tab) return
    await this.saveAndClose(tabId, active)
    this.justClosed.tell({ designId: active.id, tabId, name: tabName(tab) })
    announce(`Closed “${tabName(tab)}”`)
  }

  /** The agent's own tab stays while it works. */
  readonly closeOthers = async (keptId: string): Promise<void> => {
    const { active, snapshot } = this.workspace
    if (!active || !snapshot.current) return
    const workingId = isJobRunning(snapshot.current, active.id) ? active.workingTabId : undefined
    for (const { id } of openTabs(active)) if (id !== keptId && id !== workingId) await this.saveAndClose(id, active)
  }

  readonly reopen = async (tabId: string): Promise<void> => {
    if (this.justClosed.current?.tabId === tabId) this.justClosed.set(null)
    await this.headFor(tabId, () => this.change('tabReopen', { tabId }))
  }

  readonly rename = (tabId: string, name: string): Promise<unknown> => {
    const { active } = this.workspace
    return this.requests.untilStored(() => this.change('tabRename', { tabId, name }, active))
  }

  readonly duplicate = async (tabId: string): Promise<void> => {
    const { active } = this.workspace
    if (!active) return
    await this.saveTab(tabId, active)
    const copied = await this.change('tabDuplicate', { tabId }, active)
    if (copied?.selectedTabId) copyResults(active.id, tabId, copied.selectedTabId).catch(() => {})
  }

  readonly designWithStyle = (tabId: string) => this.change('tabDesignWithStyle', { tabId })

  readonly duplicateStyle = (tabId: string) => this.change('tabDuplicateStyle', { tabId })

  readonly delete = async (tabId: string): Promise<void> => {
    const { active, sessions, touch } = this.workspace
    if (active) await this.saving.saveForTrash(active.id, tabId)
    await this.change('tabDelete', { tabId }, active)
    if (active && sessions.tabRemoved(active.id, tabId)) touch()
  }

  /** Puts a tab where another one stands. */
  readonly move = async (tabId: string, targetId: string): Promise<void> => {
    const ids = this.order.includes(tabId) ? this.order : openTabs(this.workspace.active).map(({ id }) => id)
    const order = reorderTabIds(ids, tabId, targetId)
    this.order = order
    try {
      await this.change('tabReorder', { order })
    } finally {
      if (this.order === order) this.order = []
    }
  }

  private async headFor(tabId: string, go: () => Promise<unknown>): Promise<void> {
    this.wanted = tabId
    try {
      await go()
    } finally {
      if (this.wanted === tabId) this.wanted = undefined
    }
  }

  private async saveAndClose(tabId: string, design: Design): Promise<void> {
    await this.saveTab(tabId, design)
    await this.change('tabClose', { tabId }, design)
  }

  /**
   * Sends a change of a design's tabs. Whoever saves before gives the design, since the person may open another one meanwhile.
   * The answer is shown at once when it is what the person looks at.
   */
  private async change<Name extends TabChannel>(
    channel: Name,
    change: Omit<PayloadOf<Name>, 'id'>,
    of = this.workspace.active,
  ): Promise<Design | undefined> {
    if (!of) return undefined
    const { session } = this.workspace
    const payload = { id: of.id, ...change } as PayloadOf<Name>
    const send = this.requests.invokeShowingError as (
      channel: Name,
      payload: PayloadOf<Name>,
    ) => Promise<AnswerOf<Name>>
    const design = (await send(channel, payload)) as Design
    if (design.workingTabId === design.selectedTabId) this.workspace.receive(design)
    else this.workspace.touch()
    const isLeft = session && channel !== 'tabDelete' && !this.workspace.isOnScreen(session)
    // A tab that comes back or is made anew takes the screen from one that nobody has saved before.
    if (isLeft && session.dirty) this.saving.saveSoon(session)
    else if (isLeft) void this.saving.pictureLeftTab(session)
    return design
  }

  private saveTab(tabId: string, design: Design): Promise<void> {
    return this.saving.saveIfDirty(this.workspace.sessions.get({ ...design, workingTabId: tabId }))
  }
}
