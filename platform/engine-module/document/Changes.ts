import { need } from 'basics/records'
import type { BlockId } from 'editor-kit/module'
import { type FieldName, fields } from '../schema'
import { type Block, type Blocks, type ChangeObserver, isLasting } from './Blocks'
import { sameValue } from './sameValue'

/** One block's part in an undo step. */
interface Edit {
  readonly block: Block
  readonly existed: boolean
  readonly exists: boolean
  readonly values: readonly (readonly [field: FieldName, before: unknown, after: unknown])[]
}

export type Edits = readonly Edit[]

interface Former {
  readonly existed: boolean
  readonly values: ReadonlyMap<FieldName, unknown>
}

/** Shared by all blocks that have only come or gone: a loaded scene has thousands of them. */
const madeSince: Former = { existed: false, values: new Map() }
const goneSince: Former = { existed: true, values: new Map() }

/**
 * Where one thing can be written in two ways, steps have both: a picture that was put there by one of them would otherwise stay when
 * another comes back by the other.
 */
const otherForm: Partial<Record<FieldName, FieldName>> = {
  'fill/image/imageFileURI': 'fill/image/sourceSet',
  'fill/image/sourceSet': 'fill/image/imageFileURI',
  'fill/video/fileURI': 'fill/video/sourceSet',
  'fill/video/sourceSet': 'fill/video/fileURI',
}

/**
 * What has changed since a moment: the first former value of each changed field. Its cost is that of the changes, whatever
 * the scene weighs.
 */
export class Changes implements ChangeObserver {
  private readonly former = new Map<Block, Former>()
  /** Those that are not as they were then. Drags are broken off and letters taken back: what has changed may be so no more. */
  private readonly different = new Set<Block>()
  private readonly blocks: Blocks

  constructor(blocks: Blocks) {
    this.blocks = blocks
  }

  created(block: Block): void {
    this.begin()
    // A block that comes back after its removal is where it was before.
    if (!this.former.has(block)) this.former.set(block, madeSince)
    this.compare(block)
  }

  removed(block: Block): void {
    this.begin()
    if (!this.former.has(block)) this.former.set(block, goneSince)
    this.compare(block)
  }

  changed(block: Block, field: FieldName, before: unknown): void {
    // Where a person looks is not undone; that the camera belongs to the scene is.
    if (!isLasting(field) || (block.type.name === 'camera' && field !== 'parent')) return
    if (field !== 'selection') this.begin()
    const noted = this.former.get(block) ?? goneSince
    if (noted === madeSince || noted === goneSince)
      this.former.set(block, { existed: noted.existed, values: new Map([[field, before]]) })
    else if (!noted.values.has(field)) (noted.values as Map<FieldName, unknown>).set(field, before)
    if (field !== 'selection') this.compare(block)
  }

  /** The differences that are left between then and now. */
  read(): Edits {
    const { blocks } = this
    const edits: Edit[] = []
    for (const [block, { existed, values }] of this.former) {
      const exists = blocks.has(block)
      if (!existed && !exists) continue
      // A block made since then goes and comes as a whole.
      const changed = [...(existed ? values : [])]
        .filter(([field, before]) => !sameValue(before, block.written[field]))
        .map(([field, before]) => [field, before, block.written[field]] as const)
      for (const [field] of [...changed]) {
        const other = otherForm[field]
        if (other && !changed.some(([known]) => known === other))
          changed.push([other, block.written[other], block.written[other]])
      }
      if (existed !== exists || changed.length > 0) edits.push({ block, existed, exists, values: changed })
    }
    return edits
  }

  /** Takes earlier edits in, as if the moment lay before them. */
  reachBackTo(edits: Edits): void {
    for (const { block, existed, values } of edits) {
      const all = new Map(this.former.get(block)?.values)
      for (const [field, before] of values) all.set(field, before)
      this.former.set(block, { existed, values: all })
      this.compare(block)
    }
  }

  forget(blocks: readonly Block[]): void {
    for (const block of blocks) {
      this.former.delete(block)
      this.different.delete(block)
    }
  }

  /** As if these blocks had never been there. */
  erase(gone: ReadonlySet<BlockId>): void {
    for (const [block, { existed, values }] of [...this.former]) {
      if (gone.has(block.id)) {
        this.forget([block])
        continue
      }
      if (values.size === 0) continue
      const left = [...values].map(([field, before]) => [field, withoutIds(field, before, gone)] as const)
      this.former.set(block, { existed, values: new Map(left) })
      this.compare(block)
    }
  }

  clear(): void {
    this.former.clear()
    this.different.clear()
  }

  /** What was selected on the way to the first change is no part of it: undoing leads back to what was selected then. */
  private begin(): void {
    if (this.different.size > 0) return
    const selection = this.former.get(this.blocks.document)?.values as Map<FieldName, unknown> | undefined
    selection?.delete('selection')
  }

  private compare(block: Block): void {
    const { existed, values } = need(this.former, block)
    const isAsBefore =
      existed === this.blocks.has(block) &&
      (!existed ||
        [...values].every(([field, before]) => field === 'selection' || sameValue(before, block.written[field])))
    if (isAsBefore) this.different.delete(block)
    else this.different.add(block)
  }
}

/** What is left of edits when these blocks have never been there. */
export const eraseFrom = (edits: Edits, gone: ReadonlySet<BlockId>): Edits =>
  edits.flatMap((edit) => {
    if (gone.has(edit.block.id)) return []
    const left = (field: FieldName, value: unknown) => withoutIds(field, value, gone)
    const values = edit.values
      .map(([field, before, after]) => [field, left(field, before), left(field, after)] as const)
      .filter(([, before, after]) => !sameValue(before, after))
    return values.length > 0 || edit.existed !== edit.exists ? [{ ...edit, values }] : []
  })

/** Gives what becomes of later edits, told in their order: the first that writes the same leads back to what these have left. */
export function layUnder(edits: Edits): (later: Edits) => Edits {
  const left = new Map(
    edits.map(({ block, values }) => [block, new Map(values.map(([field, , after]) => [field, after]))]),
  )
  return (later) =>
    later.map((edit) => {
      const own = left.get(edit.block)
      const values = edit.values.map(([field, before, after]) => {
        const present = own?.has(field) ? own.get(field) : before
        own?.delete(field)
        return [field, present, after] as const
      })
      return { ...edit, values }
    })
}

const withoutIds = (field: FieldName, value: unknown, gone: ReadonlySet<BlockId>): unknown =>
  fields[field].type === 'Blocks' ? (value as readonly BlockId[]).filter((id) => !gone.has(id)) : value

/** The selection goes with a step but is none by itself. */
export const isStep = (edits: Edits): boolean =>
  edits.some(({ existed, exists, values }) => existed !== exists || values.some(([field]) => field !== 'selection'))

export const applyEdits = (blocks: Blocks, edits: Edits, side: 'before' | 'after'): void =>
  blocks.restore(() => apply(blocks, edits, side))

function apply(blocks: Blocks, edits: Edits, side: 'before' | 'after'): void {
  const isThere = (edit: Edit) => (side === 'before' ? edit.existed : edit.exists)
  for (const edit of edits) if (isThere(edit) && !blocks.has(edit.block)) blocks.add(edit.block)
  for (const { block, values } of edits)
    for (const [field, before, after] of values) {
      const value = side === 'before' ? before : after
      blocks.write(block, field, (field === 'selection' ? existing(blocks, value as BlockId[]) : value) as never)
    }
  for (const edit of edits) if (!isThere(edit) && blocks.has(edit.block)) blocks.remove(edit.block)
}

/** A helper that was selected when the step was made has gone for good. */
const existing = (blocks: Blocks, selection: readonly BlockId[]): readonly BlockId[] =>
  selection.filter((id) => blocks.get(id))
