import type { HistoryUpdate } from 'editor-kit'
import { invoke, sendAnalytics } from 'renderer/bridge'
import { messageOf } from 'renderer/rules'
import { editorCreationQueue, type QueuedCreation } from '../creation/EditorCreationQueue'
import type { EditorSaveEnvelope, EditorSurfaceProps, ShownRevision } from '../EditorSurface'
import { renameDesign } from '../revisions/designTitle'
import { latestLoadQueue } from '../revisions/latestLoadQueue'
import { afterNextEngineUpdate } from '../revisions/sceneSource'
import { CanvasEditor, SceneLost } from './CanvasEditor'
import { classifyHistoryUpdate, UpdateCounter } from './editsByHand'

const editReportPause = 30 * 60_000
const lastEditReport = new Map<string, number>()

interface Reports {
  readonly onEditor: (editor: CanvasEditor) => void
  /** "" when what failed has been made up for. */
  readonly onError: (message: string) => void
  /** The editor can't show anything any more: another one is needed. */
  readonly onLost: () => void
}

/** One editor on its way from the queue to the screen: which revision it shows, and which changes are the person's. */
export class HostedEditor {
  private readonly creation: QueuedCreation<CanvasEditor>
  private readonly counter = new UpdateCounter()
  private readonly endings: (() => void)[] = []
  private editor: CanvasEditor | null = null
  private shown: ShownRevision = {}
  private gone = false
  /** When the agent took over; an editor that was built meanwhile was never the person's. */
  private heldSince: number | undefined
  /** The editor went back to edits that are stored nowhere, after another revision could not be shown. */
  private hasFailedOverEdits = false
  private keepReloading = () => {}
  /** What was typed is known as an edit, and the history doesn't have it yet. */
  private hasTyped = false

  constructor(
    host: HTMLElement,
    private readonly properties: () => EditorSurfaceProps,
    private readonly reports: Reports,
  ) {
    const { visible = true, viewedAt, held } = properties()
    this.heldSince = held ? Number.NEGATIVE_INFINITY : undefined
    const open = () => {
      // The newest revision, not the one from when the editor began to wait.
      const { scene, archiveUrl, config, resourceScope: id, theme = 'light' } = properties()
      const { firstPageOnly = false, showOutsidePage: outsidePage = false } = properties()
      this.shown = { scene, archiveUrl }
      return CanvasEditor.open(host, this.shown, { id, config, theme, shown: { firstPageOnly, outsidePage } })
    }
    this.creation = editorCreationQueue.enqueue(open, { visible, viewedAt })
    this.creation.editor
      .then((editor) => (this.gone ? editor.dispose() : this.adopt(editor)))
      .catch((error) => {
        if (this.gone) return
        this.editor?.dispose()
        this.editor = null
        this.fail(error)
      })
  }

  readonly reorder = (visible: boolean, viewedAt?: number): void => this.creation.reorder({ visible, viewedAt })

  hold(held: boolean): void {
    this.heldSince = held ? (this.heldSince ?? Date.now()) : undefined
  }

  need(): CanvasEditor {
    if (!this.editor) throw new Error('The editor is still loading.')
    return this.editor
  }

  async save(): Promise<EditorSaveEnvelope> {
    const editor = this.need()
    if (editor.engine.editor.canUndo()) this.counter.depart()
    const { resourceScope: id, config } = this.properties()
    const { scene, title } = await editor.save(
      id ? (resource) => invoke('persistSceneResource', { id, resource }) : undefined,
    )
    // There is but one mode, whatever an older design asks for.
    return {
      format: 'brisel-playground',
      version: 1,
      ...(title && { title }),
      config: { ...config, mode: 'full' },
      scene,
    }
  }

  /** Shows a newer revision in place of the one on screen. */
  show(revision: ShownRevision): void {
    const { scene, archiveUrl } = this.shown
    if (!this.editor || !revision.scene || (revision.scene === scene && revision.archiveUrl === archiveUrl)) return
    this.load(revision).then(
      (done) => {
        if (!done || this.gone) return
        this.hasFailedOverEdits = false
        this.reports.onError('')
        this.properties().onRevisionShown?.()
      },
      (error) => this.gone || this.stayAtShown(error),
    )
  }

  dispose(): void {
    this.gone = true
    this.keepReloading()
    for (const end of this.endings) end()
    this.creation.cancel()
    this.editor?.dispose()
    this.editor = null
  }

  private readonly load = latestLoadQueue<ShownRevision>(
    async (revision) => {
      await this.need().load(revision)
      this.shown = revision
    },
    (isBusy) => this.markReloading(isBusy),
  )

  /** What a load has done to the history is told only in the update after it. */
  private markReloading(isBusy: boolean): void {
    const { editor } = this
    this.keepReloading()
    if (!editor) return
    if (isBusy) editor.reloading = true
    else
      this.keepReloading = afterNextEngineUpdate(editor.engine, () => {
        editor.reloading = false
        // A quick hand has edited what came in before that was over.
        if (editor.engine.editor.canUndo()) this.takeHistoryUpdate('Updated')
      })
  }

  private adopt(editor: CanvasEditor): void {
    this.editor = editor
    const { engine, pages } = editor
    const { title, onReady, onRevisionShown } = this.properties()
    if (title) renameDesign(engine, title)
    this.counter.reset(true)
    this.markReloading(false)
    this.endings.push(
      engine.editor.onHistoryUpdatedWithKind(this.takeHistoryUpdate),
      engine.block.onSelectionChanged(() => editor.reloading || pages.refresh()),
      engine.event.subscribe([], this.takeTyping),
    )
    engine.actions.register('saveScene', this.saveByKey)
    this.reports.onEditor(editor)
    onReady?.()
    if (this.shown.scene) onRevisionShown?.()
  }

  private readonly takeHistoryUpdate = (kind: HistoryUpdate): void => {
    const { editor, counter, heldSince } = this
    if (!editor) return
    const { reloading, renderingThumbnail: rendering, engine } = editor
    if (!reloading) editor.pages.refresh()
    const heldFor = heldSince === undefined ? undefined : Date.now() - heldSince
    const change = classifyHistoryUpdate(kind, { reloading, rendering, heldFor })
    const isKnown = this.hasTyped && !engine.editor.canRedo()
    this.hasTyped = false
    if (change === 'none') {
      if (reloading && kind !== 'Activated') counter.reset(!this.hasFailedOverEdits)
      return
    }
    if (isKnown) return
    const { onChange, onUnchanged, resourceScope } = this.properties()
    if (change === 'edit') {
      editor.source = null
      if (resourceScope) reportEdit(resourceScope)
    }
    if (counter.countsAsUnchanged(engine.editor.canUndo())) onUnchanged?.()
    else onChange?.()
  }

  /** A text becomes a step of the history after a pause. Whoever leaves or sends a message before that must not lose it. */
  private readonly takeTyping = (): void => {
    const { engine, reloading } = this.need()
    const { saveState } = this.properties()
    if (reloading || engine.editor.getEditMode() !== 'Text' || !engine.editor.canUndo()) return
    this.hasTyped = false
    if (saveState !== 'dirty') this.takeHistoryUpdate('Updated')
    this.hasTyped = true
  }

  private readonly saveByKey = async (): Promise<void> => {
    try {
      await this.properties().onSave?.()
    } catch (error) {
      this.fail(error)
    }
  }

  private stayAtShown(error: unknown): void {
    const { editor, counter } = this
    const isStored = Boolean(editor?.source)
    this.hasFailedOverEdits = !isStored
    counter.reset(isStored)
    this.fail(error)
    const isLost = error instanceof SceneLost
    this.properties().onRevisionFailed?.(isLost ? error.former : this.shown)
    if (isLost) this.reports.onLost()
  }

  private fail(error: unknown): void {
    console.error('[brisel] editor error', error)
    this.reports.onError(messageOf(error))
    this.properties().onError?.(messageOf(error))
  }
}

/** Tells now and then that a design is edited by hand. */
function reportEdit(designId: string): void {
  const now = Date.now()
  if (now - (lastEditReport.get(designId) ?? Number.NEGATIVE_INFINITY) < editReportPause) return
  lastEditReport.set(designId, now)
  sendAnalytics({ name: 'design_edited', fields: { by: 'manual' } })
}
