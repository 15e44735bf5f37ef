import { isRecord } from 'basics/records'
import type { AttachmentPick, DesignMode } from 'renderer/bridge'
import { attachPicked, classifyDroppedFiles } from 'renderer/chat/attachments'
import { atRiskUntil, DraftMap } from 'renderer/interface'
import { attachFailureMessage, type CreateMode, designModeFields, mergePicks, shortTitle } from 'renderer/rules'
import type { DesignSubmissions } from './DesignSubmissions'
import type { Navigation } from './Navigation'
import type { Opening } from './Opening'
import type { Requests } from './Requests'
import type { UnsentTexts } from './UnsentTexts'
import { Watched } from './Watched'
import type { Workspace } from './Workspace'

/** Like the brief, files that were picked for it outlive the window. */
const thisPage = 'start'
const arePicks = (kept: unknown): kept is readonly AttachmentPick[] =>
  Array.isArray(kept) && kept.every((pick) => isRecord(pick) && typeof pick.path === 'string')

/** Milliseconds that the start page waits for a brief to arrive, before the person sees the conversation without it. */
const sendingPatience = 400

/** The start page's composer: what the next design or style begins with. */
export class StartComposer {
  readonly createMode = new Watched<CreateMode>('Design')
  private readonly keptPicks = new DraftMap('brisel.unsentPicks', arePicks)
  readonly picks = new Watched(this.keptPicks.get(thisPage) ?? [])
  readonly style = new Watched<string | null>(null)
  readonly designMode = new Watched<DesignMode>('auto')
  /** The key of the filter above the ideas. */
  readonly ideaCategory = new Watched('For you')
  /** From the press until the person is at the new design. A second press meanwhile would make a second one. */
  readonly creating = new Watched(false)
  /** Picks whose files are still being read. A brief that is sent meanwhile waits for them. */
  private readonly reading = new Set<Promise<void>>()
  private styleChosenInRound: number | null = null
  private seenSeed: { readonly round: number; readonly style: string | null } = { round: 0, style: null }

  constructor(
    private readonly requests: Requests,
    private readonly navigation: Navigation,
    private readonly texts: UnsentTexts,
    private readonly workspace: Workspace,
    private readonly submissions: DesignSubmissions,
    private readonly opening: Opening,
    private readonly modelKey: () => string,
  ) {
    this.picks.follow(() => this.keptPicks.set(thisPage, this.picks.current))
  }

  readonly startCreate = (mode: CreateMode): void => {
    this.createMode.set(mode)
    this.opening.showView('Create')
  }

  readonly addPicks = (picks: readonly AttachmentPick[]): void => this.picks.set(mergePicks(this.picks.current, picks))

  readonly chooseFiles = (): Promise<void> =>
    this.read(this.requests.invokeShowingError('attachments', { operation: 'choose' }))

  readonly chooseFolder = (): Promise<void> =>
    this.read(
      this.requests
        .invokeShowingError('attachments', { operation: 'chooseFolder' })
        .then((path) => (path ? [{ kind: 'folder', path }] : [])),
    )

  readonly dropFiles = (files: readonly File[]): Promise<void> => this.read(classifyDroppedFiles(files))

  readonly removePick = (path: string): void => this.picks.set(this.picks.current.filter((pick) => pick.path !== path))

  readonly chooseStyle = (styleId: string | null): void => {
    this.styleChosenInRound = this.seedRound
    this.style.set(styleId)
  }

  /**
   * The host may prepare a style for the next design. Each of its rounds begins without one, and a style that the person
   * chose in a round stays.
   */
  readonly followSeed = (): void => {
    const { seed, brands } = this.workspace.snapshot.current ?? {}
    const round = this.seedRound
    const style = brands?.find(({ id }) => id === seed?.style)?.id ?? null
    const { seenSeed } = this
    this.seenSeed = { round, style }
    if (round !== seenSeed.round) this.style.set(null)
    if (!style || (round === seenSeed.round && style === seenSeed.style)) return
    if (this.styleChosenInRound !== round) this.style.set(style)
    this.requests.send('seedStyleTaken', { style }).catch((error) => console.error('seedStyleTaken:', error))
  }

  /** Creates the design, attaches the picks and sends the brief, in this order. Nothing typed is lost on the way. */
  readonly createAndSend = async (): Promise<unknown> => {
    if (this.creating.current || !this.texts.composer.current.trim() || !this.modelKey()) return
    this.creating.set(true)
    try {
      const { sending } = await this.createDesign()
      // Not awaited here: while the brief is on its way the start page can take the next one.
      return sending
    } finally {
      this.creating.set(false)
    }
  }

  private async read(picks: Promise<readonly AttachmentPick[]>): Promise<void> {
    const added = atRiskUntil(picks.then(this.addPicks))
    this.reading.add(added)
    try {
      await added
    } finally {
      this.reading.delete(added)
    }
  }

  private async createDesign(): Promise<{ readonly sending: Promise<unknown> }> {
    const text = this.texts.composer.current
    const isLatest = this.navigation.begin()
    const createMode = this.createMode.current
    const mode = designModeFields(createMode, this.designMode.current)
    const chosen = this.style.current
    const styles = this.workspace.snapshot.current?.brands ?? []
    const designBrandId = createMode === 'Design' && styles.some(({ id }) => id === chosen) ? chosen : null
    if (this.reading.size > 0) await Promise.all(this.reading)
    const picks = this.picks.current

    const design = await this.requests.invokeShowingError('create', {
      title: shortTitle(text),
      ...(createMode === 'Style' ? { kind: 'brand' as const } : designBrandId ? { designBrandId } : {}),
      ...mode,
    })
    if (designBrandId && this.style.current === designBrandId) this.style.set(null)
    this.designMode.set('auto')

    const { rows, failed } = await attachPicked(design.id, picks)
    this.picks.set(this.picks.current.filter((pick) => !picks.includes(pick)))
    this.workspace.receive(design, true)
    const goThere = () => {
      this.texts.takeBrief(design.id, text)
      if (isLatest()) this.opening.showWorkspace(design)
    }
    if (failed.length > 0) {
      goThere()
      this.texts.giveBack(design.id, text)
      throw new Error(`${attachFailureMessage(failed)} ${attachAgain(failed.length)}`)
    }

    const sending = this.submissions.during(design.id, () =>
      this.requests.invokeShowingError('send', {
        id: design.id,
        tabId: design.workingTabId,
        revision: design.revision,
        text,
        modelKey: this.modelKey(),
        ...(rows?.length && { attachments: rows.map(({ id, intent }) => ({ id, intent: intent ?? 'reference' })) }),
      }),
    )
    // The workspace of an empty conversation looks different: it would only flash.
    await Promise.race([sending.catch(() => {}), new Promise((resolve) => setTimeout(resolve, sendingPatience))])
    goThere()
    return {
      sending: sending.then(
        () => this.texts.arrived(design.id),
        (error) => {
          this.texts.giveBack(design.id, text)
          throw error
        },
      ),
    }
  }

  private get seedRound(): number {
    return this.workspace.snapshot.current?.seed?.round ?? 0
  }
}

const attachAgain = (failures: number) =>
  `Anything else you picked is attached here; add ${failures === 1 ? 'it' : 'them'} again with + if needed, then send.`
