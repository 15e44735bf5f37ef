import { AsyncLocalStorage } from 'node:async_hooks'
import { join } from 'node:path'
import { Gateway } from 'platform/gateway'
import type { Design, Generation, SetupChoice, Snapshot } from 'renderer/bridge'
import type { WebSocket } from 'ws'
import { Agent } from './agent/Agent'
import type { StepChange } from './agent/performStep'
import { isRunning } from './agent/Turn'
import { CheckLog } from './CheckLog'
import { Closing } from './Closing'
import { type ChannelContext, handlers } from './channels'
import { spend } from './channels/account'
import { Connectors } from './connectors/Connectors'
import type { HostEvent, Report, WindowTask } from './line/messages'
import { WindowLine } from './line/WindowLine'
import { Refusal, systemCode } from './Refusal'
import { SaveGate } from './SaveGate'
import type { Run } from './server/pages/withRun'
import type { HostSettings } from './settings'
import { derived } from './snapshot/derived'
import { designView } from './snapshot/designViews'
import { snapshotOf } from './snapshot/snapshotOf'
import { changeDesign } from './store/changes'
import type { Draft } from './store/Draft'
import { type HandedFile, handedFile } from './store/handedFiles'
import type { StoredDesign, StoredTab } from './store/records'
import type { Store } from './store/Store'
import { StoringWatch } from './store/StoringWatch'
import { learnTypefaces } from './styles/fonts/ownTypefaces'
import { make } from './workers'

type Ask = ChannelContext['ask']

/** The host process itself: what it keeps, the windows that show it, and the agent that works on it. */
export class Host {
  readonly agent = new Agent(this)
  readonly log = new CheckLog()
  readonly closing = new Closing()
  readonly saveGate = new SaveGate()
  readonly gateway: Gateway
  readonly connectors: Connectors
  readonly storing: StoringWatch
  /** By which browsers know the data folder; null where nothing should be kept by them. */
  folderName: string | null = null
  /** Usage events are counted and go nowhere. */
  droppedEvents = 0
  private readonly windows = new Set<WindowLine>()
  /** The window whose request is being answered. */
  private readonly asking = new AsyncLocalStorage<WindowLine>()
  private isClosed = false
  /** Scenes that could not be read, by their names. */
  private readonly unreadable = new Set<string>()
  private nextChosen: readonly string[] | undefined
  private readonly damage: string | undefined

  constructor(
    readonly store: Store,
    private readonly run: Run,
    private readonly settings: HostSettings,
  ) {
    this.connectors = new Connectors(store.folder)
    this.storing = new StoringWatch(store.folder, () => this.push())
    this.gateway = new Gateway({
      folder: join(store.folder, 'gateway'),
      pause: (ms) => this.pause(ms),
      make,
      account: () => store.records.settings.account,
      hasRoom: () => this.storing.hasRoom(),
      pay: (credits) => this.change((draft) => spend(draft, credits)),
    })
    if (store.damaged.length > 0)
      this.damage = `A part was damaged and is left out of ${store.damaged.join(', ')}. Everything else is here.`
    learnTypefaces(store, store.records.designs.values())
    this.agent.attend(store.records.designs.values())
  }

  /** One change: stored, then pushed, then answered. */
  async change<Answer>(edit: (draft: Draft) => Answer | Promise<Answer>): Promise<Answer> {
    const window = this.asking.getStore()
    let lookedAt: string | null | undefined
    const edited = async (draft: Draft) => {
      const answer = await edit(draft)
      lookedAt = draft.lookedAt
      return answer
    }
    const turnWindow = () => {
      if (!window || lookedAt === undefined || window.activeId === lookedAt) return false
      window.activeId = lookedAt
      return true
    }
    try {
      const answer = await this.store.change(edited, () => {
        turnWindow()
        this.push()
        this.agent.attend(this.store.records.designs.values())
      })
      // Another window may look at the same design already, so that nothing had to be stored.
      if (turnWindow()) window?.push(this.snapshot())
      return answer
    } catch (error) {
      if (systemCode(error)) void this.storing.check()
      throw error
    }
  }

  /** A change by the agent. When its job has left the running ones by itself, the windows hear of it. */
  async changeTurn(designId: string, change: StepChange): Promise<void> {
    const isWorking = () => {
      const turn = this.store.records.designs.get(designId)?.turn
      return turn !== undefined && isRunning(turn)
    }
    const wasWorking = isWorking()
    await this.change(
      (draft) => void (draft.findDesign(designId) && changeDesign(draft, designId, (design) => change(design, draft))),
    )
    if (wasWorking && !isWorking() && this.store.records.settings.preferences.jobSound)
      this.tell({ name: 'jobFinished' })
  }

  /** The state as one window sees it. */
  snapshot(window = this.asking.getStore()): Snapshot {
    const { records } = this.store
    return snapshotOf(records, {
      activeId: window?.activeId === undefined ? records.settings.activeId : (window.activeId ?? undefined),
      sceneText: this.sceneText,
      welcomeIntro: this.settings.welcomeIntro?.(),
      storingFault: this.storing.fault,
      damage: this.damage,
      dataFolder: this.folderName,
      playable: this.playable,
    })
  }

  /** A design as channels answer with it. */
  view(design: StoredDesign, tabId?: string): Design {
    return designView(design, this.sceneText, tabId)
  }

  /** Where an ordinary browser finds what a `brisel:` address stands for, without the start-up script. */
  readonly servedAddress = (address: string): string => address.replace('brisel://', `/${this.run.token}/brisel/`)

  /** The page's policy lets media come from the page's own address only. */
  private readonly playable = derived(
    (generation: Generation): Generation => ({
      ...generation,
      items: generation.items.map((item) =>
        item.media && item.url ? { ...item, url: this.servedAddress(item.url) } : item,
      ),
    }),
  )

  /** Waits as long as this takes at the host's speed; for good when the host closes meanwhile. */
  async pause(ms: number): Promise<void> {
    const wait = ms * this.settings.speed
    if (wait > 0) await new Promise((resolve) => setTimeout(resolve, wait))
    if (this.isClosed) await new Promise(() => {})
  }

  /** Work that nobody waits for: its failure is told here and ends nothing else. */
  inBackground(work: Promise<unknown>): void {
    work.catch((error: unknown) => console.error('Something in the background failed:', error))
  }

  addWindow(socket: WebSocket): void {
    const line = new WindowLine(socket, {
      request: (window, channel, payload) => this.answer(window, channel, payload),
      report: (report) => this.take(report),
      closed: (window) => this.windows.delete(window),
    })
    this.windows.add(line)
  }

  /** Tells every window that listens, and says whether one did. */
  tell(event: HostEvent): boolean {
    const listening = [...this.windows].filter((window) => window.listensTo(event.name))
    for (const window of listening) window.event(event)
    return listening.length > 0
  }

  /** Opens a design that came from outside, now or as soon as a window asks. */
  async openInWindow(id: string): Promise<void> {
    const design = await this.change((draft) => this.view(draft.design(id)))
    if (this.tell({ name: 'openDesign', value: design })) return
    await this.change((draft) => draft.changeSettings({ openedDesigns: [...draft.settings.openedDesigns, id] }))
  }

  async chooseInWindow(choice: SetupChoice): Promise<void> {
    if (this.tell({ name: 'chooseSetup', value: choice })) return
    await this.change((draft) => draft.changeSettings({ setupChoices: [...draft.settings.setupChoices, choice] }))
  }

  /** The folder of files that checks may name, as if they lay on this computer. */
  get filesFolder(): string | undefined {
    return this.settings.filesFolder
  }

  handedFile(path: string): Promise<HandedFile> {
    const { inbox } = this.run
    const { filesFolder } = this.settings
    return handedFile(path, [inbox, join(this.store.folder, 'exports'), ...(filesFolder ? [filesFolder] : [])])
  }

  /** Asks the person for files. Nothing chosen gives none. */
  async chooseFiles(
    ask: Ask,
    options: { readonly several: boolean; readonly accept?: string },
  ): Promise<readonly string[]> {
    return this.takeChosen() ?? ask<readonly string[]>({ do: 'chooseFiles', ...options })
  }

  async chooseFolder(ask: Ask): Promise<string | null> {
    return this.takeChosen()?.[0] ?? ask<string | null>({ do: 'chooseFolder' })
  }

  answerNextChooser(paths: readonly string[]): void {
    this.nextChosen = paths
  }

  async close(): Promise<void> {
    this.isClosed = true
    this.agent.close()
    this.storing.close()
    await this.connectors.close()
    await this.store.settle()
    for (const window of this.windows) window.close()
  }

  private takeChosen(): readonly string[] | undefined {
    const chosen = this.nextChosen
    this.nextChosen = undefined
    return chosen
  }

  private readonly sceneText = (design: StoredDesign, tab: StoredTab): string | null => {
    const { scene } = tab
    if (!scene) return null
    try {
      return this.store.sceneText({ design: design.id }, scene)
    } catch (error) {
      // One lost file must not keep every window from seeing everything else. It is asked for with each push.
      if (!this.unreadable.has(scene)) console.error(`The scene of “${design.title}” can't be read:`, error)
      this.unreadable.add(scene)
      return null
    }
  }

  private push(): void {
    for (const window of this.windows) window.push(this.snapshot(window))
  }

  private async answer(window: WindowLine, channel: string, payload: unknown): Promise<unknown> {
    const context: ChannelContext = { host: this, ask: <Result>(task: WindowTask) => window.ask<Result>(task) }
    if (!Object.hasOwn(handlers, channel)) {
      this.log.add('unknown channel', { channel, payload })
      throw new Refusal(`Brisel can't do this yet: ${channel}.`)
    }
    const handler = handlers[channel as keyof typeof handlers] as (payload: unknown, context: ChannelContext) => unknown
    return this.asking.run(window, () => handler(payload, context))
  }

  private take({ name, value }: Report): void {
    this.log.add(name, value)
    if (name !== 'uiEvent') this.droppedEvents += 1
  }
}
