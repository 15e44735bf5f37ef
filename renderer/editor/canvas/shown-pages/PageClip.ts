/*
 * Switches clipping on for the pages of the canvas, and off again while the design is being read.
 * What was last asked for is kept, so that it can be put into force once the last reader has
 * finished. When another scene comes, forget has to run before the next apply, or else the former
 * scene's record of clipped pages stays in use.
 */
import type { BlockAPI } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { DisplayRule } from './DisplayRule'

type Blocks = Pick<BlockAPI, 'isValid' | 'isClipped' | 'setClipped'>

interface Clipping {
  readonly pages: readonly BlockId[]
  readonly clips: boolean
  readonly except: ReadonlySet<BlockId>
}

const none: Clipping = { pages: [], clips: false, except: new Set() }

/** Hides what reaches outside the pages. Pages that the design itself clips stay as they are. */
export class PageClip extends DisplayRule {
  private clippedByDesign: ReadonlySet<BlockId> | undefined
  private asked = none

  constructor(private readonly blocks: Blocks) {
    super()
  }

  apply(pages: readonly BlockId[], clips: boolean, except: ReadonlySet<BlockId> = none.except): void {
    // Read on the first call, before a page is changed here. Later on, pages clipped by this class
    // would count as the design's own.
    this.clippedByDesign ??= new Set(pages.filter((page) => this.blocks.isClipped(page)))
    this.asked = { pages, clips, except }
    this.update()
  }

  /** Another scene has come. */
  forget(): void {
    this.clippedByDesign = undefined
    this.asked = none
  }

  protected enforce(): void {
    this.clip((page) => this.asked.clips && !this.asked.except.has(page))
  }

  protected lift(): void {
    this.clip(() => false)
  }

  private clip(isClipped: (page: BlockId) => boolean): void {
    const { blocks } = this
    for (const page of this.asked.pages) {
      if (!blocks.isValid(page) || this.clippedByDesign?.has(page)) continue
      const clipped = isClipped(page)
      if (blocks.isClipped(page) !== clipped) blocks.setClipped(page, clipped)
    }
  }
}
