import type { Stretch } from './film/cut'
import type { Translated } from './plan/DesignPlan'
import type { TextPlace } from './plan/texts/rewritten'
import type { Face } from './typefaces'

/** One page as the agent lays it out. Its picture, its tile and its scene are all made from this. */
export interface PageLayout {
  readonly name: string
  readonly width: number
  readonly height: number
  readonly ground: string
  /** What the page is printed on. It is larger than the page, and seen around it. */
  readonly backdrop?: Backdrop
  /** From the lowest to the topmost. */
  readonly blocks: readonly Block[]
}

export interface Backdrop extends Omit<Frame, 'name' | 'time'> {
  /** Among the pictures that furnish new designs. */
  readonly picture: string
}

export type Block = TextBlock | PictureBlock | ShapeBlock

/** One of the pictures that a film shows one after the other. */
export const isClip = (block: Block): block is PictureBlock & { readonly time: Stretch } =>
  block.kind === 'picture' && block.time !== undefined

interface Frame {
  readonly name: string
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
  /** In a film: when it is there. */
  readonly time?: Stretch
}

export interface TextBlock extends Frame {
  readonly kind: 'text'
  /** Which of the plan's texts it shows, or a part of: what is written here by hand is written there, too. */
  readonly says?: TextPlace
  /** As written; breaks in it are meant. */
  readonly text: string
  readonly lines: readonly string[]
  readonly face: Face
  readonly size: number
  /** Of the size. */
  readonly lineHeight: number
  readonly align: 'left' | 'center' | 'right'
  readonly color: string
  /** A colour behind the letters, so much wider and higher than their lines. */
  readonly ground?: { readonly color: string; readonly padding: number }
  /** A store listing's caption says something in each language, with its breaks. */
  readonly caption?: Translated<string>
  /** Keeps room for so many lines, hanging from its top or standing on its foot. What needs more is set smaller. */
  readonly room?: { readonly lines: number; readonly isStanding: boolean }
}

export interface PictureBlock extends Frame {
  readonly kind: 'picture'
  /** Which of the design's pictures. */
  readonly picture: number
  readonly shape: PictureShape
  /** Always this file, whatever the design's pictures are. */
  readonly file?: string
  /** A logo is shown whole; other pictures fill their place. */
  readonly isWhole?: boolean
}

type PictureShape = 'box' | 'arch' | 'circle'

export interface ShapeBlock extends Frame {
  readonly kind: 'shape'
  readonly color: string
  readonly radius: number
}
