import type { BlockId } from 'editor-kit/module'
import type { Block, Blocks } from '../document'
import type { OwnText } from './OwnTexts'
import type { SceneTextWriter } from './textFrame'

export type ChangeAddress = (uri: string) => string

/** A block as it is saved. `entity` counts from 0 in the order of the text; live ids stand in `parents` alone. */
export interface SavedElement {
  readonly entity: number
  readonly type: string
  readonly block_sorting_order?: number
  readonly block_position?: Readonly<Record<string, unknown>>
  readonly properties?: Readonly<Record<string, unknown>>
  readonly attached?: Readonly<Record<string, number | readonly number[]>>
}

export interface SavedElements {
  readonly designElements: readonly SavedElement[]
  readonly hierarchies: readonly {
    readonly root: number
    readonly children: readonly (readonly [entity: number, children: readonly number[]])[]
  }[]
  /** What blocks refer to each other by without owning each other. */
  readonly references?: readonly (readonly [from: number, key: string, to: number])[]
  /** [entity, live id, live id of the parent, UUID] */
  readonly parents: readonly (readonly [number, BlockId, BlockId, string])[]
}

/** Writes `SavedElements` as JSON. */
export function writeElements(
  text: SceneTextWriter,
  blocks: Blocks,
  roots: readonly Block[],
  textOf: (block: Block) => OwnText,
): void {
  const writer = new ElementWriter(text, blocks, textOf)
  text.write('{"designElements":[')
  const hierarchies = roots.map((root) => writer.writeRoot(root))
  text.write(`],"hierarchies":[${hierarchies}],`)
  writer.writeOthers()
}

/**
 * Writes JSON piece by piece, in one run. A scene has thousands of blocks and is saved after every edit: objects made only to
 * be turned into text would take several times as long as the text itself.
 */
class ElementWriter {
  private readonly listed: Block[] = []
  private readonly references: (readonly [entity: number, key: string, to: BlockId])[] = []
  private readonly text: SceneTextWriter
  private readonly blocks: Blocks
  private readonly textOf: (block: Block) => OwnText
  private hierarchy: string[] = []

  constructor(text: SceneTextWriter, blocks: Blocks, textOf: (block: Block) => OwnText) {
    this.text = text
    this.blocks = blocks
    this.textOf = textOf
  }

  writeRoot(root: Block): string {
    this.hierarchy = []
    return `{"root":${this.write(root, 0)},"children":[${this.hierarchy}]}`
  }

  /** What can only be said when every block has its place in the text. */
  writeOthers(): void {
    const { listed, references, text } = this
    if (references.length > 0) {
      const entities = new Map(listed.map(({ id }, entity) => [id, entity]))
      // Those to blocks outside the text are left out.
      const inside = references.flatMap(([from, key, to]) =>
        entities.has(to) ? [`[${from},"${key}",${entities.get(to)}]`] : [],
      )
      if (inside.length > 0) text.write(`"references":[${inside}],`)
    }
    text.write('"parents":[')
    listed.forEach(({ id, uuid, values }, entity) => {
      text.write(`${entity === 0 ? '[' : ',['}${entity},${id},${values.parent},"${uuid}"]`)
    })
    text.write(']}')
  }

  /** A block with everything below it; `place` is that among its siblings. */
  private write(block: Block, place: number): number {
    const entity = this.listed.length
    this.text.write(this.element(block, place))
    const ids = block.values.children
    if (ids.length > 0) {
      // Where the camera stands belongs to whoever looks.
      const children = ids.flatMap((id) => this.blocks.get(id) ?? []).filter(({ type }) => type.name !== 'camera')
      const index = this.hierarchy.push('') - 1
      this.hierarchy[index] = `[${entity},[${children.map((child, place) => this.write(child, place))}]]`
    }
    return entity
  }

  /** A block and its parts, which follow it. */
  private element(block: Block, place: number): string {
    const entity = this.listed.push(block) - 1
    const { type, fields, links } = this.textOf(block)
    let attached = ''
    let parts = ''
    for (const { name, group, key } of links) {
      const linked = block.values[name] as BlockId | readonly BlockId[]
      const isSingle = typeof linked === 'number'
      if (group === 'reference') {
        this.references.push([entity, key, linked as BlockId])
        continue
      }
      let entities = ''
      for (const id of isSingle ? [linked] : linked) {
        const part = this.blocks.get(id)
        if (!part) continue
        entities += `,${this.listed.length}`
        parts += this.element(part, 0)
      }
      if (!isSingle) attached += `,"${key}":[${entities.slice(1)}]`
      else if (entities) attached += `,"${key}":${entities.slice(1)}`
    }
    const order = place > 0 ? `,"block_sorting_order":${place}` : ''
    const slots = attached && `,"attached":{${attached.slice(1)}}`
    return `${entity === 0 ? '' : ','}{"entity":${entity},${type}${order}${fields}${slots}}${parts}`
  }
}
