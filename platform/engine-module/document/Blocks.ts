import type { BlockId } from 'editor-kit/module'
import { Failure } from '../native/Failure'
import { type BlockType, type BlockValues, documentType, type FieldName, fields } from '../schema'
import { sameValue } from './sameValue'

/** Read freely; changed through `Blocks.write` alone. */
export interface Block {
  readonly id: BlockId
  /** Stays the same when the scene is saved and loaded. */
  readonly uuid: string
  readonly type: BlockType
  /** Own values lie over those that the type starts with, so that every field reads as a value. */
  readonly values: BlockValues
}

/** Whoever must know of every change as it happens: histories, event lists, caches of frames and pictures. */
export interface ChangeObserver {
  created(block: Block): void
  removed(block: Block): void
  changed(block: Block, field: FieldName, before: unknown): void
}

type Writable = { -readonly [Field in FieldName]: BlockValues[Field] }

const none: ReadonlySet<Block> = new Set()

/** Leaves room for new ids above every saved one. */
const highestClaim = 2 ** 31

/** All blocks of an engine, and the one way to change them. */
export class Blocks {
  private readonly byId = new Map<BlockId, Block>()
  private readonly byType = new Map<string, Set<Block>>()
  private readonly observers = new Set<ChangeObserver>()
  private lastId = 0

  /** Holds the selection, variables and spot colours: undone and announced like any block, but no caller's business. */
  readonly document: Block = newBlock(documentType, 0, '')

  get(id: BlockId): Block | undefined {
    return this.byId.get(id)
  }

  /** For ids from outside: a dead one is the caller's mistake. */
  need(id: BlockId): Block {
    const block = this.byId.get(id)
    if (block === undefined) throw new Failure(`There is no block ${id}: it may have been destroyed.`)
    return block
  }

  /** In the order of their making. */
  all(): IterableIterator<Block> {
    return this.byId.values()
  }

  /** In no order that means anything: `SceneOrder` has one. */
  ofType(name: string): ReadonlySet<Block> {
    return this.byType.get(name) ?? none
  }

  has(block: Block): boolean {
    return this.byId.get(block.id) === block || block === this.document
  }

  create(type: BlockType, id: BlockId = ++this.lastId, uuid: string = crypto.randomUUID()): Block {
    const block = newBlock(type, id, uuid)
    this.add(block)
    return block
  }

  /** The same with values that are known to fit. */
  make(type: BlockType, id: BlockId, uuid: string | undefined, values: Partial<BlockValues>): Block {
    const block = newBlock(type, id, uuid ?? crypto.randomUUID())
    Object.assign(block.values, values)
    this.add(block)
    return block
  }

  /**
   * Ids for blocks that come from a text: those that they had when they were saved, where this engine has not used them yet
   * (exports name blocks by the ids of another engine), else new ones.
   */
  claimIds(saved: readonly BlockId[]): BlockId[] {
    const used = this.lastId
    const taken = new Set<BlockId>()
    const kept = saved.map((id) => {
      const free = Number.isInteger(id) && id > used && id <= highestClaim && !taken.has(id)
      return free && taken.add(id) ? id : undefined
    })
    this.lastId = kept.reduce<BlockId>((highest, id = 0) => Math.max(highest, id), used)
    return kept.map((id) => id ?? ++this.lastId)
  }

  write<Field extends FieldName>(block: Block, field: Field, value: BlockValues[Field]): void {
    const before = block.values[field]
    if (sameValue(before, value)) return
    ;(block.values as Writable)[field] = value
    for (const observer of this.observers) observer.changed(block, field, before)
  }

  /** Puts a block back that was removed, under its old id. */
  add(block: Block): void {
    this.byId.set(block.id, block)
    const { name } = block.type
    const alike = this.byType.get(name)
    if (alike) alike.add(block)
    else this.byType.set(name, new Set([block]))
    for (const observer of this.observers) observer.created(block)
  }

  /** Takes out this one block as it is; `destroy` also clears up around it. */
  remove(block: Block): void {
    this.byId.delete(block.id)
    this.byType.get(block.type.name)?.delete(block)
    for (const observer of this.observers) observer.removed(block)
  }

  observe(observer: ChangeObserver): () => void {
    this.observers.add(observer)
    return () => void this.observers.delete(observer)
  }
}

function newBlock(type: BlockType, id: BlockId, uuid: string): Block {
  return { id, uuid, type, values: Object.create(type.initial) }
}

/** Whether a value is undone and saved, or belongs to the moment. */
export const isLasting = (field: FieldName): boolean => fields[field].passing !== true
