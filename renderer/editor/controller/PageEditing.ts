import { paired } from 'basics/lists'
import type { EditorConfig, PageSize } from 'configurations'
import { purposeEntry } from 'configurations/purposes'
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { pageHolder } from '../canvas/layout/pageHolder'
import { freeSlot } from '../canvas/layout/setupLayout'
import { fillWithColor, paper } from '../setup-scenes/newBlocks'
import { setupOf } from '../setups/setupOf'

interface PagedEditor {
  readonly engine: TrelvoEngine
  readonly config: Pick<EditorConfig, 'setup' | 'page' | 'store'>
  pages(): readonly BlockId[]
}

/** Pages come, go and change their places as the setup allows it. Each change is one step of the history. */
export class PageEditing {
  constructor(private readonly controller: PagedEditor) {}

  /** As large as the first page and for the same place, unless a size is given, and with what the setup has on its pages. */
  add(size?: PageSize): BlockId {
    const { engine, config } = this.controller
    const { block, scene } = engine
    const pages = this.controller.pages()
    const { store } = config
    const { hasTwoSides, pagesLieApart, scene: setupScene } = setupOf(config)
    if (hasTwoSides && pages.length >= 2) throw new Error('This document has exactly two sides.')
    if (store && pages.length >= store.maxSlots) throw new Error('The listing has reached its slot limit.')

    const [first] = pages
    const { width, height } =
      size ?? (first === undefined ? config.page : { width: block.getWidth(first), height: block.getHeight(first) })
    const page = block.create('page')
    block.setSize(page, width, height)
    block.setName(page, `Page ${pages.length + 1}`)
    if (pagesLieApart) block.setPositionX(page, freeSlot(block, scene.getPages()))
    block.appendChild(pageHolder(engine), page)
    fillWithColor(block, page, paper)
    block.setMetadata(page, 'role', 'paper')
    if (!size && first !== undefined && block.hasMetadata(first, purposeEntry))
      block.setMetadata(page, purposeEntry, block.getMetadata(first, purposeEntry))
    setupScene.furnishPage?.(engine, page, pages.length)
    engine.editor.addUndoStep()
    return page
  }

  /** A listing keeps at least one screenshot. */
  deleteListingPage(page: BlockId): void {
    const { engine, config } = this.controller
    const pages = this.controller.pages()
    if (!config.store || pages.length < 2 || !pages.includes(page)) return
    engine.block.destroy(page)
    engine.editor.addUndoStep()
  }

  /** Moves a page before another, or after it. What else lies between the pages stays where it is. */
  reorder(page: BlockId, target: BlockId, after: boolean): void {
    const { engine, config } = this.controller
    const { block } = engine
    const pages = this.controller.pages()
    const parent = block.getParent(page)
    const isPossible = page !== target && pages.includes(page) && pages.includes(target)
    if (setupOf(config).hasTwoSides || !isPossible || parent === null || parent !== block.getParent(target)) return
    const others = pages.filter((id) => id !== page)
    const order = others.toSpliced(others.indexOf(target) + Number(after), 0, page)
    const inPlaceOf = new Map(paired(pages, order))
    const children = block.getChildren(parent).map((child) => inPlaceOf.get(child) ?? child)
    for (const [index, child] of children.entries()) block.insertChild(parent, child, index)
    engine.editor.addUndoStep()
  }
}
