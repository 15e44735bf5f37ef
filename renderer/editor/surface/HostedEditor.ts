import { messageOf } from 'basics/words'
import { sendAnalytics } from 'renderer/bridge'
import { acrossAbsences } from 'renderer/interface'
import { type EditorController, SceneLost } from '../controller/EditorController'
import { createDesignEditor } from '../creation/createDesignEditor'
import { editorCreationQueue, type QueuedCreation } from '../creation/EditorCreationQueue'
import { storeInDesign } from '../resources/storeInDesign'
import { latestLoadQueue } from '../revisions/latestLoadQueue'
import { afterNextEngineUpdate } from '../revisions/sceneSource'
import { NavigationBar } from '../top-bar/NavigationBar'
import type { EditorSaveEnvelope, ShownRevision } from './EditorSurfaceHandle'
import { HandEdits } from './HandEdits'
import { applyShownState, type ShownState } from './shownState'

const editReportPause = 30 * 60_000
const lastEditReport = new Map<string, number>()

interface Reports {
  readonly onEditor: (controller: EditorController) => void
  /** The person wants to see the pages full-screen. */
  readonly onPresent: () => void
  /** The library offers what this style holds. */
  readonly onStyle: (id: string | undefined) => void
  /** "" when what failed has been made up for. */
  readonly onError: (message: string) => void
  /** The editor can't show anything any more: another one is needed. */
  readonly onLost: () => void
}

/** One editor on its way from the queue to the screen, and the revisions that it shows there. */
export class HostedEditor {
  private readonly creation: QueuedCreation<EditorController>
  private adopted: EditorController | null = null
  private edits: HandEdits | undefined
  private navigationBar: NavigationBar | undefined
  private shown: ShownRevision = {}
  /** What is on screen, or on its way there. */
  private wanted: ShownRevision = {}
  private coming: Promise<unknown> = Promise.resolve()
  /** Scenes that this editor wrote. They come back once they are stored, and are on screen already. */
  private readonly written = new Set<string>()
  private gone = false
  /** The scene that it was to begin with could not be shown. */
  private hasFailed = false
  private keepReloading = () => {}

  constructor(
    host: HTMLElement,
    private state: ShownState,
    private readonly reports: Reports,
  ) {
    this.creation = editorCreationQueue.enqueue(() => acrossAbsences(() => this.create(host)), state)
    this.creation.editor
      .then((controller) => (this.gone ? controller.dispose() : this.adopt(controller)))
      .catch((error) => {
        // One that has been taken out of the window fails for that alone, and is disposed of next.
        if (this.gone || !host.isConnected) return
        this.adopted?.dispose()
        this.adopted = null
        this.hasFailed = true
        this.fail(error)
        this.tryAnother()
      })
  }

  /** Takes what the window knows now. */
  update(next: ShownState): void {
    const former = this.state
    this.state = next
    if (this.adopted) this.apply(this.adopted, former)
    else if (this.hasFailed) this.tryAnother()
    else this.creation.reorder(next)
  }

  get controller(): EditorController {
    if (!this.adopted) throw new Error('The editor is still loading.')
    return this.adopted
  }

  /** Does something for the person, and tells them when it fails. */
  readonly run = async (action: () => unknown): Promise<void> => {
    try {
      await action()
    } catch (error) {
      this.fail(error)
    }
  }

  get isReadOnly(): boolean {
    return this.state.readOnly
  }

  /** The engine tells of an edit in the update after it. */
  caughtUp(): Promise<void> {
    return new Promise((resolve) => afterNextEngineUpdate(this.controller.engine, resolve))
  }

  /** With the revision that the window knows of: whoever stores or pictures the design means that one. */
  async whenShown(): Promise<EditorController> {
    await this.coming
    return this.controller
  }

  async save(): Promise<EditorSaveEnvelope> {
    await this.whenShown()
    this.needDesign()
    this.edits?.noteSave()
    const saved = await this.stored()
    // What was done while new pictures were being stored is saved, too, and undoing it is an edit.
    this.edits?.noteSave()
    this.written.add(saved.scene)
    return saved
  }

  /** Pictures that the host can't take at the moment come along in it. */
  copy(): Promise<EditorSaveEnvelope> {
    return this.stored().catch(() => this.needDesign().save())
  }

  private async stored(): Promise<EditorSaveEnvelope> {
    const { resourceScope: id } = this.state
    await this.whenShown()
    return this.needDesign().save(id ? storeInDesign(id) : undefined)
  }

  async archive(): Promise<Uint8Array> {
    await this.whenShown()
    return this.needDesign().archive()
  }

  dispose(): void {
    this.gone = true
    this.keepReloading()
    this.edits?.dispose()
    this.creation.cancel()
    const { adopted } = this
    this.adopted = null
    // The window is being drawn, and the editor's own interface can only be taken down after that.
    queueMicrotask(() => adopted?.dispose())
  }

  private create(host: HTMLElement): Promise<EditorController> {
    // The newest revision, not the one from when the editor began to wait.
    const { scene, archiveUrl, config, resourceScope: designId } = this.state
    this.shown = this.wanted = { scene, archiveUrl }
    const saved = scene ? { config, scene } : undefined
    return createDesignEditor(host, config, saved, { ...this.state, designId })
  }

  private adopt(controller: EditorController): void {
    this.adopted = controller
    this.edits = new HandEdits(
      controller,
      {
        edited: () => {
          controller.source = null
          if (this.state.resourceScope) reportEdit(this.state.resourceScope)
          this.state.onEdit?.()
        },
        changed: () => this.state.onChange?.(),
        unchanged: () => this.state.onUnchanged?.(),
        isKnownAsChanged: () => this.state.saveState === 'dirty',
      },
      this.state.held,
    )
    controller.onPresent = this.reports.onPresent
    controller.onWriting = this.edits.noteWriting
    if (controller.libraries) controller.libraries.onStyle = this.reports.onStyle
    if (controller.ai) controller.ai.onNotice = (text) => this.state.onError?.(text)
    // It was asked for by the person, even if the agent works on the design by now.
    controller.underWay.onResult = () => this.state.held && this.edits?.noteWriting()
    controller.underWay.onChange = (work) => this.state.onWork?.(work)
    this.navigationBar = new NavigationBar(controller, () => this.state, this.run)
    controller.onTitle = () => this.navigationBar?.refresh()
    this.apply(controller, undefined)
    this.markReloading(false)
    this.reports.onEditor(controller)
    this.state.onReady?.()
    if (this.shown.scene) this.state.onRevisionShown?.()
  }

  private apply(controller: EditorController, former: ShownState | undefined): void {
    const { state } = this
    this.edits?.hold(state.held)
    applyShownState(controller, former, state)
    const isOffered = ({ onSave, onExport, onReveal, readOnly, saveState }: ShownState) =>
      [!!onSave, !!onExport, !!onReveal, readOnly, saveState].join()
    if (former && isOffered(former) !== isOffered(state)) this.navigationBar?.refresh()
    if (former?.scene !== state.scene || former?.archiveUrl !== state.archiveUrl) this.show(state)
  }

  /** What could not be opened may have been mended since. */
  private tryAnother(): void {
    if (!this.isWanted(this.state)) this.reports.onLost()
  }

  private isWanted({ scene, archiveUrl }: ShownRevision): boolean {
    return scene === this.wanted.scene && archiveUrl === this.wanted.archiveUrl
  }

  /** Shows another revision in place of the one on screen. */
  private show({ scene, archiveUrl }: ShownRevision): void {
    if (!scene || this.isWanted({ scene, archiveUrl })) return
    const revision = { scene, archiveUrl }
    const isOwn = this.written.has(scene)
    this.written.clear()
    this.wanted = revision
    if (isOwn) {
      this.shown = revision
      return
    }
    const load = this.load(revision)
    this.coming = load
    load.then(
      (done) => {
        if (!done || this.gone) return
        this.edits?.revisionShown()
        this.reports.onError('')
        this.state.onRevisionShown?.()
      },
      (error) => this.gone || this.stayAtShown(error),
    )
  }

  private readonly load = latestLoadQueue<ShownRevision>(
    async (revision) => {
      await this.controller.load(revision)
      // The agent may have named the design anew, and still gone on from a scene with the former name.
      this.controller.setTitle(this.state.title)
      this.shown = revision
    },
    (isBusy) => this.markReloading(isBusy),
  )

  /** What a load has done to the history is told only in the update after it. */
  private markReloading(isBusy: boolean): void {
    const { adopted: controller } = this
    this.keepReloading()
    if (!controller) return
    if (isBusy) controller.reloading = true
    else
      this.keepReloading = afterNextEngineUpdate(controller.engine, () => {
        controller.reloading = false
        this.edits?.catchUp()
      })
  }

  private needDesign(): EditorController {
    const { controller } = this
    if (controller.sampleScene && !this.state.sample) throw new Error('The editor shows no stored design yet.')
    return controller
  }

  private stayAtShown(error: unknown): void {
    this.wanted = this.shown
    this.coming = Promise.resolve()
    this.edits?.revisionFailed(Boolean(this.adopted?.source))
    this.fail(error)
    const isLost = error instanceof SceneLost
    this.state.onRevisionFailed?.(isLost ? error.former : this.shown)
    if (isLost) this.reports.onLost()
  }

  private fail(error: unknown): void {
    console.error('[brisel] editor error', error)
    this.reports.onError(messageOf(error))
    this.state.onError?.(messageOf(error))
  }
}

/** Tells now and then that a design is edited by hand. */
function reportEdit(designId: string): void {
  const now = Date.now()
  if (now - (lastEditReport.get(designId) ?? Number.NEGATIVE_INFINITY) < editReportPause) return
  lastEditReport.set(designId, now)
  sendAnalytics({ name: 'design_edited', fields: { by: 'manual' } })
}
