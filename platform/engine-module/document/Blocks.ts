import { newId } from 'editor-kit/ids'
import type { BlockId } from 'editor-kit/module'
import { Failure } from '../native/Failure'
import { type BlockType, type BlockValues, checkWhole, documentType, type FieldName, fields } from '../schema'
import { sameValue } from './sameValue'

/** Read freely; changed through `Blocks.write` alone. */
export interface Block {
  readonly id: BlockId
  /** Stays the same when the scene is saved and loaded. */
  readonly uuid: string
  readonly type: BlockType
  /** As everything reads them: what moves by keyframes reads as it is at the moment that is shown. */
  readonly values: BlockValues
  /**
   * As they stand in the design: this is what is changed, undone, saved and copied. The same object wherever nothing moves. Own values lie
   * over those that the type starts with, so that every field reads as a value.
   */
  readonly written: BlockValues
}

/** Whoever must know of changes as they happen: histories, event lists, caches of frames and pictures. */
export interface ChangeObserver {
  /** Set by those who need to know of helpers, too. */
  readonly hearsOfHelpers?: true
  created?(block: Block): void
  removed?(block: Block): void
  changed?(block: Block, field: FieldName, before: unknown): void
}

type Writable = { -readonly [Field in FieldName]: BlockValues[Field] }

type FrameType = 'scene' | 'stack' | 'camera'
export const isFrameType = (name: string): name is FrameType =>
  name === 'scene' || name === 'stack' || name === 'camera'

/** Leaves room for new ids above every saved one. */
const highestClaim = 2 ** 31

/** All blocks of an engine, and the one way to change them. */
export class Blocks {
  private readonly byId = new Map<BlockId, Block>()
  private readonly helpers = new Map<BlockId, Block>()
  private readonly frames = { scene: new Set<Block>(), stack: new Set<Block>(), camera: new Set<Block>() }
  private readonly observers = new Set<ChangeObserver>()
  /** The same by what they want to know: scenes come and go with thousands of blocks. */
  private told = listeners([])
  private toldOfHelpers = listeners([])
  private lastId = 0

  private restorations = 0

  /** Holds the selection, variables and spot colours: undone and announced like any block, but no caller's business. */
  readonly document: Block = newBlock(documentType, 0, '')

  get(id: BlockId): Block | undefined {
    return this.byId.get(id) ?? this.helpers.get(id)
  }

  /** For ids from outside: a dead one is the caller's mistake. */
  need(id: BlockId): Block {
    const block = this.get(id)
    if (block === undefined) throw new Failure(`There is no block ${id}: it may have been destroyed.`)
    return block
  }

  /** In the order of their making. */
  all(): IterableIterator<Block> {
    return this.byId.values()
  }

  /** The few blocks that are looked for all the time. `SceneOrder` finds the others. */
  ofType(name: FrameType): ReadonlySet<Block> {
    return this.frames[name]
  }

  has(block: Block): boolean {
    return this.get(block.id) === block || block === this.document
  }

  create(type: BlockType, id: BlockId = ++this.lastId, uuid: string = newId()): Block {
    const block = newBlock(type, id, uuid)
    this.add(block)
    return block
  }

  /**
   * A block that serves a person for a moment and is no part of the design: whoever has its id can read and change it, but no
   * list, undo step or event knows it, apart from events of its state. It goes as any other block does. `over` another block, it
   * reads like that one in everything that is not written to it, apart from what stands in that one and what becomes of it.
   */
  createHelper(type: BlockType, over?: Block): Block {
    const values: BlockValues = over ? Object.assign(Object.create(over.values), ownOfHelper) : type.newValues()
    const block: Block = { id: ++this.lastId, uuid: newId(), type, values, written: values }
    this.helpers.set(block.id, block)
    for (const observer of this.toldOfHelpers.created) observer.created(block)
    return block
  }

  isHelper({ id }: Block): boolean {
    return this.helpers.size > 0 && this.helpers.has(id)
  }

  /**
   * Ids for blocks that come from a text: those that they had when they were saved, where this engine has not used them yet
   * (exports name blocks by the ids of another engine), else new ones.
   */
  claimIds(saved: readonly BlockId[]): BlockId[] {
    const used = this.lastId
    const isFree = (id: BlockId) => Number.isInteger(id) && id > used && id <= highestClaim
    const sorted = Float64Array.from(saved.filter(isFree)).sort()
    // Ids that stand there twice tell nobody which block is meant.
    const isClear = sorted.every((id, index) => id !== sorted[index - 1])
    if (isClear) this.lastId = sorted.at(-1) ?? used
    return saved.map((id) => (isClear && isFree(id) ? id : ++this.lastId))
  }

  write<Field extends FieldName>(block: Block, field: Field, value: BlockValues[Field]): void {
    const before = block.written[field]
    if (sameValue(before, value)) return
    checkWhole(field, value)
    ;(block.written as Writable)[field] = value
    for (const observer of this.toldOf(block).changed) observer.changed(block, field, before)
  }

  /** Lets these fields of a block read otherwise than they are written. */
  layOver(block: Block, readers: ReadonlyMap<FieldName, () => unknown>): void {
    const entries = [...readers].map(([field, get]) => [field, { get, enumerable: true }])
    const over = readers.size > 0 ? Object.create(block.written, Object.fromEntries(entries)) : block.written
    ;(block as { values: BlockValues }).values = over
  }

  /** For a block that is undone at the moment: it comes back without these. Nobody has to hear of that. */
  leaveOut(block: Block, gone: ReadonlySet<BlockId>): void {
    for (const field of Object.keys(block.written) as FieldName[])
      if (fields[field].type === 'Blocks') {
        const ids = block.written[field] as readonly BlockId[]
        if (ids.some((id) => gone.has(id)))
          (block.written as Writable)[field] = ids.filter((id) => !gone.has(id)) as never
      }
  }

  /** Whether what is written has stood like this before, as for an undo step or in a copy. Nothing has to follow from it. */
  get isRestoring(): boolean {
    return this.restorations > 0
  }

  restore<Made>(write: () => Made): Made {
    this.restorations++
    try {
      return write()
    } finally {
      this.restorations--
    }
  }

  /** Tells everybody that a field reads differently, though nobody has written it: a text has grown, and its frame with it. */
  retell(block: Block, field: FieldName, before: unknown = block.written[field]): void {
    for (const observer of this.toldOf(block).changed) observer.changed(block, field, before)
  }

  /** For blocks that come back under their old ids, and those of a text, whose values are known to fit. */
  add(block: Block): void {
    this.addAll([block])
  }

  remove(block: Block): void {
    this.removeAll([block])
  }

  /** All of them are there before anybody hears of one. */
  addAll(added: readonly Block[]): void {
    for (const block of added) {
      this.byId.set(block.id, block)
      if (isFrameType(block.type.name)) this.frames[block.type.name].add(block)
    }
    for (const observer of this.told.created) for (const block of added) observer.created(block)
  }

  /** Takes out these blocks as they are; `destroy` also clears up around them. */
  removeAll(removed: readonly Block[]): void {
    const told = removed[0] ? this.toldOf(removed[0]) : this.told
    for (const block of removed) {
      this.helpers.delete(block.id)
      this.byId.delete(block.id)
      if (isFrameType(block.type.name)) this.frames[block.type.name].delete(block)
    }
    for (const observer of told.removed) for (const block of removed) observer.removed(block)
  }

  observe(observer: ChangeObserver): () => void {
    this.observers.add(observer)
    this.sortObservers()
    return () => {
      this.observers.delete(observer)
      this.sortObservers()
    }
  }

  private sortObservers(): void {
    const observers = [...this.observers]
    this.told = listeners(observers)
    this.toldOfHelpers = listeners(observers.filter(({ hearsOfHelpers }) => hearsOfHelpers))
  }

  private toldOf(block: Block): ReturnType<typeof listeners> {
    return this.isHelper(block) ? this.toldOfHelpers : this.told
  }
}

type Listener<Event extends keyof ChangeObserver> = Required<Pick<ChangeObserver, Event>>

const listeners = (observers: readonly ChangeObserver[]) => ({
  created: observers.filter((observer): observer is Listener<'created'> => observer.created !== undefined),
  removed: observers.filter((observer): observer is Listener<'removed'> => observer.removed !== undefined),
  changed: observers.filter((observer): observer is Listener<'changed'> => observer.changed !== undefined),
})

const ownOfHelper = { children: [], metadata: {}, state: { type: 'Ready' } } satisfies Partial<BlockValues>

function newBlock(type: BlockType, id: BlockId, uuid: string): Block {
  const values = type.newValues()
  return { id, uuid, type, values, written: values }
}

/** Whether a value is undone and saved, or belongs to the moment. */
export const isLasting = (field: FieldName): boolean => fields[field].passing !== true
