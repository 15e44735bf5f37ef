import type { HistoryUpdate } from 'editor-kit'
import { invoke, sendAnalytics } from 'renderer/bridge'
import { messageOf } from 'renderer/conversation'
import { editorCreationQueue, type QueuedCreation } from '../creation/EditorCreationQueue'
import type { EditorSaveEnvelope, EditorSurfaceProps, ShownRevision } from '../EditorSurface'
import { latestLoadQueue } from '../revisions/latestLoadQueue'
import { afterNextEngineUpdate } from '../revisions/sceneSource'
import { CanvasEditor } from './CanvasEditor'
import { classifyHistoryUpdate, UpdateCounter } from './editsByHand'

const editReportPause = 30 * 60_000
const lastEditReport = new Map<string, number>()

interface Reports {
  readonly onEditor: (editor: CanvasEditor) => void
  readonly onError: (message: string) => void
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

  constructor(
    host: HTMLElement,
    private readonly properties: () => EditorSurfaceProps,
    private readonly reports: Reports,
  ) {
    const { visible = true, viewedAt, held } = properties()
    this.heldSince = held ? Number.NEGATIVE_INFINITY : undefined
    const open = () => {
      // The newest revision, not the one from when the editor began to wait.
      const { scene, archiveUrl, config, resourceScope } = properties()
      this.shown = { scene, archiveUrl }
      return CanvasEditor.open(host, this.shown, config, resourceScope)
    }
    this.creation = editorCreationQueue.enqueue(open, { visible, viewedAt })
    this.creation.editor.then(
      (editor) => (this.gone ? editor.dispose() : this.adopt(editor)),
      (error) => this.gone || this.fail(error),
    )
  }

  readonly reorder = (visible: boolean, viewedAt?: number): void => this.creation.reorder({ visible, viewedAt })

  hold(held: boolean): void {
    this.heldSince = held ? (this.heldSince ?? Date.now()) : undefined
  }

  need(): CanvasEditor {
    if (!this.editor) throw new Error('The editor is still loading.')
    return this.editor
  }

  save(): Promise<EditorSaveEnvelope> {
    const editor = this.need()
    if (editor.engine.editor.canUndo()) this.counter.depart()
    const id = this.properties().resourceScope
    return editor.save(id ? (resource) => invoke('persistSceneResource', { id, resource }) : undefined)
  }

  /** Shows a newer revision in place of the one on screen. */
  show(revision: ShownRevision): void {
    const { scene, archiveUrl } = this.shown
    if (!this.editor || !revision.scene || (revision.scene === scene && revision.archiveUrl === archiveUrl)) return
    this.load(revision).then(
      (done) => {
        if (done && !this.gone) this.properties().onRevisionShown?.()
      },
      (error) => {
        if (this.gone) return
        this.counter.reset(!!this.editor?.source)
        this.fail(error)
        this.properties().onRevisionFailed?.(this.shown)
      },
    )
  }

  dispose(): void {
    this.gone = true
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
    (busy) => {
      const { editor } = this
      if (!editor) return
      if (busy) editor.reloading = true
      // What the load itself did to the history is told in the next update.
      else
        afterNextEngineUpdate(editor.engine, () => {
          editor.reloading = false
        })
    },
  )

  private adopt(editor: CanvasEditor): void {
    this.editor = editor
    const { engine } = editor
    const { title, onReady, onRevisionShown } = this.properties()
    if (title) editor.title = title
    this.counter.reset(true)
    this.endings.push(engine.editor.onHistoryUpdatedWithKind(this.takeHistoryUpdate))
    this.reports.onEditor(editor)
    onReady?.()
    if (this.shown.scene) onRevisionShown?.()
  }

  private readonly takeHistoryUpdate = (kind: HistoryUpdate): void => {
    const { editor, counter, heldSince } = this
    if (!editor) return
    const { reloading, renderingThumbnail: rendering } = editor
    const heldFor = heldSince === undefined ? undefined : Date.now() - heldSince
    const change = classifyHistoryUpdate(kind, { reloading, rendering, heldFor })
    if (change === 'none') {
      if (reloading && kind !== 'Activated') counter.reset(true)
      return
    }
    const { onChange, onUnchanged, resourceScope } = this.properties()
    if (change === 'edit') {
      editor.source = null
      if (resourceScope) reportEdit(resourceScope)
    }
    if (counter.countsAsUnchanged(engineCanUndo(editor))) onUnchanged?.()
    else onChange?.()
  }

  private fail(error: unknown): void {
    console.error('[brisel] editor error', error)
    this.reports.onError(messageOf(error))
    this.properties().onError?.(messageOf(error))
  }
}

const engineCanUndo = ({ engine }: CanvasEditor): boolean => engine.editor.canUndo()

/** Tells now and then that a design is edited by hand. */
function reportEdit(designId: string): void {
  const now = Date.now()
  if (now - (lastEditReport.get(designId) ?? Number.NEGATIVE_INFINITY) < editReportPause) return
  lastEditReport.set(designId, now)
  sendAnalytics({ name: 'design_edited', fields: { by: 'manual' } })
}
