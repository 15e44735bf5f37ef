import type { Size } from 'basics/geometry'
import { dequal } from 'dequal'
import { tryOrUndefined } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { ChangedBlocks } from './ChangedBlocks'
import { HandRest } from './HandRest'
import { isStillLoading, pictureHeight, sizeOf } from './pictureOfBlock'
import { showPicture } from './showPicture'
import { VisibleTargets } from './VisibleTargets'

/** A client's own way to picture a block. */
export interface ThumbnailJob {
  readonly block: BlockId
  /** Calls back once, when it is done, and tells whether no picture came of it. Returns what breaks it off. */
  readonly start: (done: (hasFailed: boolean) => void) => () => void
}

interface KeptPicture {
  readonly value: unknown
  /** It shows the block as it is now. */
  readonly isCurrent: boolean
}

export interface BlockThumbnailOptions {
  readonly document?: Document
  readonly devicePixelRatio?: number
  /** The scrolling area in which thumbnails are seen. */
  readonly rootSelector?: string
  /** In these modes the editor needs all its time. */
  readonly busyEditModes?: ReadonlySet<string>
}

/** Of canvases, the block; jobs stand for themselves. */
type ThumbnailKey = BlockId | ThumbnailJob

interface Entry {
  readonly block: BlockId
  readonly targets: Set<Element>
  readonly job: ThumbnailJob | null
  isDirty: boolean
  hasFailed: boolean
  /** Tried again when the state of a block changes. */
  isLoading: boolean
  image: ImageData | null
  /** The block's when it was pictured last: what stands in percent changes with what it stands in. */
  size: Size | undefined
}

interface Run {
  readonly entry: Entry
  cancel: () => void
}

type Work = (done: (hasFailed: boolean) => void, isCurrent: () => boolean) => () => void

/** Several edits in a row are drawn once. */
const editDelay = 300
/** Whole pages and groups take long, and wait until the person has paused. */
const groupDelay = 1000
const defaultBusyModes: ReadonlySet<string> = new Set(['Playback', 'Text', 'Trim'])

/**
 * Keeps small pictures of blocks up to date: only of those that have changed and are in sight, one at a time, and never in the
 * person's way.
 */
export class BlockThumbnailRenderer {
  private readonly entries = new Map<ThumbnailKey, Entry>()
  private readonly pictures = new Map<BlockId, KeptPicture>()
  private readonly document: Document
  private readonly pixelRatio: number
  private readonly busyModes: ReadonlySet<string>
  private readonly visible: VisibleTargets
  private readonly hand: HandRest
  private readonly changed: ChangedBlocks
  private readonly subscriptions: readonly (() => void)[]
  private run: Run | undefined
  private timer: ReturnType<typeof setTimeout> | undefined
  /** Nothing begins before: neither what an edit has changed nor what it brings into sight. */
  private calmAt = Number.NEGATIVE_INFINITY
  /** Their pictures are old, and good enough until the person pauses. */
  private readonly waiting = new Set<Entry>()
  private pause: ReturnType<typeof setTimeout> | undefined
  private isDisposed = false

  constructor(
    private readonly engine: Pick<TrelvoEngine, 'block' | 'editor' | 'event' | 'scene'>,
    options: BlockThumbnailOptions = {},
  ) {
    const { block, editor, scene } = engine
    this.document = options.document ?? window.document
    this.pixelRatio = options.devicePixelRatio ?? (window.devicePixelRatio || 1)
    this.busyModes = options.busyEditModes ?? defaultBusyModes
    this.visible = new VisibleTargets(options.rootSelector ?? '[role="tree"]', () => this.schedule())
    this.hand = new HandRest(this.document, () => this.schedule())
    this.changed = new ChangedBlocks(engine)
    const onVisibility = () => this.schedule()
    this.document.addEventListener('visibilitychange', onVisibility)
    this.subscriptions = [
      () => this.document.removeEventListener('visibilitychange', onVisibility),
      editor.onHistoryUpdatedWithKind((kind) => {
        if (kind === 'Updated') this.outdate(this.changed.take(this.blocksInWork()))
      }),
      editor.onStateChanged(() => {
        if (this.isBusy()) this.cancelRun()
        this.schedule()
      }),
      block.onStateChanged([], () => this.retryLoading()),
      scene.onActiveChanged(() => {
        for (const entry of this.entries.values()) entry.image = null
        this.pictures.clear()
        this.outdate(undefined)
      }),
    ]
  }

  /** Shows a block in a canvas from now on. */
  attach(block: BlockId, canvas: HTMLCanvasElement): void {
    if (this.isDisposed) return
    const entry = this.entries.get(block) ?? this.addEntry(block, newEntry(block, null, true))
    entry.targets.add(canvas)
    if (entry.image) showPicture(entry.image, canvas)
    this.visible.watch(canvas)
  }

  detach(block: BlockId, canvas: HTMLCanvasElement): void {
    this.visible.unwatch(canvas)
    const entry = this.entries.get(block)
    if (entry?.targets.delete(canvas) && entry.targets.size === 0) this.remove(block, entry)
  }

  /** @param probe Stands for the job where it is asked whether it can be seen. */
  addJob(job: ThumbnailJob, probe: Element, isDirty = true): void {
    if (this.isDisposed || this.entries.has(job)) return
    this.addEntry(job, newEntry(job.block, job, isDirty)).targets.add(probe)
    this.visible.watch(probe)
  }

  removeJob(job: ThumbnailJob): void {
    const entry = this.entries.get(job)
    if (!entry) return
    for (const target of entry.targets) this.visible.unwatch(target)
    this.remove(job, entry)
  }

  picture(block: BlockId): KeptPicture | undefined {
    return this.pictures.get(block)
  }

  /** Keeps a client's finished picture for the next time that the block is shown. */
  keepPicture(block: BlockId, value: unknown): void {
    if (this.isDisposed) return
    const isOutdated = [...this.entries.values()].some((entry) => entry.block === block && entry.isDirty)
    this.pictures.set(block, { value, isCurrent: !isOutdated })
  }

  invalidate(key: ThumbnailKey): void {
    const entry = this.entries.get(key)
    if (!entry) return
    entry.hasFailed = false
    if (this.run?.entry === entry) this.cancelRun()
    else entry.isDirty = true
    this.schedule()
  }

  /** What would be pictured now, the first one first. */
  pending(): ThumbnailKey[] {
    const waiting = [...this.entries].filter(([, entry]) => this.isEligible(entry))
    if (waiting.length < 2) return waiting.map(([key]) => key)
    const page = tryOrUndefined(() => this.engine.scene.getCurrentPage())
    const isFirst = ([, { block }]: (typeof waiting)[number]) => block === page
    return [...waiting.filter(isFirst), ...waiting.filter((each) => !isFirst(each))].map(([key]) => key)
  }

  dispose(): void {
    this.isDisposed = true
    this.cancelRun()
    clearTimeout(this.timer)
    clearTimeout(this.pause)
    this.visible.dispose()
    this.hand.dispose()
    this.changed.dispose()
    for (const end of this.subscriptions) end()
    this.entries.clear()
    this.pictures.clear()
  }

  private addEntry(key: ThumbnailKey, entry: Entry): Entry {
    entry.size = this.sizeOf(entry.block)
    this.entries.set(key, entry)
    return entry
  }

  private remove(key: ThumbnailKey, entry: Entry): void {
    this.entries.delete(key)
    if (this.run?.entry === entry) this.cancelRun()
  }

  private isEligible({ isDirty, hasFailed, isLoading, targets }: Entry): boolean {
    return isDirty && !hasFailed && !isLoading && [...targets].some((target) => this.visible.has(target))
  }

  private isBusy(): boolean {
    const mode = tryOrUndefined(() => this.engine.editor.getEditMode())
    return this.document.visibilityState === 'hidden' || mode === undefined || this.busyModes.has(mode)
  }

  private blocksInWork(): ReadonlySet<BlockId> {
    return new Set([...[...this.entries.values()].map(({ block }) => block), ...this.pictures.keys()])
  }

  /** @param changed The blocks that look different, if only some do. */
  private outdate(changed: ReadonlySet<BlockId> | undefined): void {
    const isOld = (block: BlockId) => changed?.has(block) ?? true
    for (const [block, { value }] of this.pictures) {
      if (!this.isValid(block)) this.pictures.delete(block)
      else if (isOld(block)) this.pictures.set(block, { value, isCurrent: false })
    }
    for (const entry of this.entries.values()) {
      const hasPicture = !entry.hasFailed && !entry.isLoading
      if (hasPicture && !isOld(entry.block) && isSameSize(entry.size, this.sizeOf(entry.block))) continue
      if (entry.job && this.run?.entry === entry) this.cancelRun()
      if (entry.image && this.isGroup(entry.block)) this.waiting.add(entry)
      else Object.assign(entry, { isDirty: true, hasFailed: false, isLoading: false })
    }
    this.calmAt = performance.now() + editDelay
    clearTimeout(this.timer)
    this.timer = undefined
    this.schedule()
    clearTimeout(this.pause)
    if (this.waiting.size > 0) this.pause = setTimeout(() => this.endPause(), groupDelay)
  }

  private endPause(): void {
    for (const entry of this.waiting) entry.isDirty = true
    this.waiting.clear()
    this.schedule()
  }

  private isGroup(block: BlockId): boolean {
    return tryOrUndefined(() => this.engine.block.getChildren(block).length > 0) ?? false
  }

  private retryLoading(): void {
    const loading = [...this.entries.values()].filter(({ isLoading }) => isLoading)
    for (const entry of loading) entry.isLoading = false
    if (loading.length > 0) this.schedule()
  }

  private schedule(): void {
    if (this.isDisposed || this.run || this.timer !== undefined) return
    if (![...this.entries.values()].some((entry) => this.isEligible(entry))) return
    this.timer = setTimeout(() => {
      this.timer = undefined
      this.startNext()
    }, this.calmAt - performance.now())
  }

  private startNext(): void {
    if (this.isDisposed || this.run || this.isBusy() || this.hand.mustWait()) return
    const [next] = this.pending()
    const entry = next === undefined ? undefined : this.entries.get(next)
    if (entry) this.start(entry)
  }

  private start(entry: Entry): void {
    const { block, job } = entry
    const size = this.sizeOf(block)
    entry.size = size
    const work = job ? job.start : size && this.still(entry, size)
    if (!this.isValid(block) || !work) entry.hasFailed = true
    else if (tryOrUndefined(() => isStillLoading(this.engine.block, block))) entry.isLoading = true
    else this.work(entry, work)
    this.schedule()
  }

  private still(entry: Entry, size: NonNullable<ReturnType<typeof sizeOf>>): Work {
    const height = pictureHeight(size, this.visible.slotWidth(entry.targets), this.pixelRatio)
    return (done, isCurrent) =>
      this.engine.block.generateVideoThumbnailSequence(entry.block, height, 0, 0, 1, (_, image) => {
        if (!isCurrent()) return
        if (image instanceof Error) return done(true)
        if (!isSamePicture(entry.image, image)) {
          entry.image = image
          for (const target of entry.targets) if (target instanceof HTMLCanvasElement) showPicture(image, target)
        }
        done(false)
      })
  }

  private work(entry: Entry, begin: Work): void {
    const run: Run = { entry, cancel: () => {} }
    const isCurrent = () => this.run === run
    const finish = (hasFailed: boolean) => {
      if (!isCurrent()) return
      // What was changed meanwhile deserves another try.
      if (hasFailed && !entry.isDirty) entry.hasFailed = true
      this.run = undefined
      this.schedule()
    }
    this.run = run
    entry.isDirty = false
    try {
      run.cancel = begin(finish, isCurrent)
    } catch {
      entry.isDirty = false
      finish(true)
    }
  }

  private cancelRun(): void {
    if (!this.run) return
    const { entry, cancel } = this.run
    this.run = undefined
    cancel()
    entry.isDirty = true
    this.schedule()
  }

  private sizeOf(block: BlockId): Size | undefined {
    return tryOrUndefined(() => sizeOf(this.engine.block, block))
  }

  private isValid(block: BlockId): boolean {
    return tryOrUndefined(() => this.engine.block.isValid(block)) ?? false
  }
}

const newEntry = (block: BlockId, job: ThumbnailJob | null, isDirty: boolean): Entry => ({
  block,
  job,
  isDirty,
  targets: new Set(),
  hasFailed: false,
  isLoading: false,
  image: null,
  size: undefined,
})

const isSameSize = (one: Size | undefined, other: Size | undefined) =>
  one?.width === other?.width && one?.height === other?.height

/** As after most edits: whatever moves looks the same in its own picture. */
const isSamePicture = (one: ImageData | null, other: ImageData) =>
  one?.width === other.width && dequal(one.data, other.data)
