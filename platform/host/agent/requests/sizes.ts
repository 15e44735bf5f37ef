/*
 * Reads a wish for larger or smaller things and turns it into an edit. The first sentence pattern
 * that matches gives the part and the direction. Larger words for the whole design go through the
 * plan as a raised word size; other wishes change single blocks in the scene, where a shape or
 * picture grows only if it then covers no more texts than before.
 */
import type { Rectangle } from 'configurations/placements'
import type { Block } from 'platform/engine-module/scene-form'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { fitAgain, frameOfText } from '../../design/scene/fitAgain'
import { contentsOf, type OpenScene } from '../../design/scene/OpenScene'
import type { Reader } from './Edit'
import { blocksMeant, partMeant } from './parts'

/** "Make the date bigger", "the hours are too small to read" */

const much =
  '(?:mal )?(?:much |a bit |a little |slightly |even |way |really |viel |etwas |noch |ein bisschen |ein wenig )?'
const larger = 'bigger|larger|big|huge|pop|stand out|more prominent|größer|riesig|auffälliger'
const smaller = 'smaller|kleiner'
const patterns = [
  new RegExp(
    `^(?:(?:make|set|put|have|macht?|mache?n?|setze?) )?(?:(?<part>.+?) )?${much}(?<how>${larger}|${smaller})(?: more| mehr| machen| setzen)?$`,
    'iu',
  ),
  /^(?:an? |the |eine?n? |die )?(?<how>bigger|larger|smaller|größere?[nrs]?|kleinere?[nrs]?) (?<part>.+)$/iu,
  /^(?<part>.+?) (?:is|are|looks?|ist|sind) (?:far |much |viel )?(?<wrong>(?:too|zu) (?:small|tiny|big|large|klein|groß))(?: (?:to read|zum lesen).*| .{0,20}(?:phone|handy))?$/iu,
  /^(?:enlarge|vergrößere?) (?<part>.+)$/iu,
  /^(?<how>shrink|verkleinere?) (?<part>.+)$/iu,
]

export const size: Reader = (asked, shown) => {
  const match = patterns.map((words) => words.exec(asked)).find(Boolean)
  if (!match) return undefined
  const { part: said = 'it', how = '', wrong = '' } = match.groups ?? {}
  // A complaint asks for its opposite: "too large" shrinks, while "too small" leaves this false
  // and so enlarges. "Enlarge" sets neither group and enlarges too.
  const isSmaller = /small|klein|shrink/i.test(how) || /big|large|groß/i.test(wrong)
  const isMeant = partMeant(said, shown)
  if (!isMeant) return undefined
  const isWhole =
    /^(?:it|es|this|everything|alles|(?:the |all )*(?:text|words)|(?:der |die )?(?:texte?|schrift))$/iu.test(
      said || 'it',
    )
  return {
    isAboutSizes: true,
    // All words at once are laid out anew, so that none is in another's way.
    ...(isWhole && !isSmaller && { plan: withLargerWords }),
    scene: (open) => {
      // The plan has already enlarged these words; scaling the blocks as well would apply the
      // factor twice.
      if (isWhole && !isSmaller) return
      for (const { page, block } of blocksMeant(open, isMeant)) resize(open, page, block, isSmaller ? 0.8 : 1.25)
    },
    failed: { en: 'It is as large as the page allows.', de: 'Es ist schon so groß, wie die Seite es zulässt.' },
  }
}

const largestWords = 2

const withLargerWords = (plan: DesignPlan): DesignPlan => {
  const { wordSize = 1 } = plan
  // Repeated wishes go from 1 to 1.25, 1.5625, about 1.95 and then 2, after which the same plan
  // comes back unchanged.
  return wordSize < largestWords ? { ...plan, wordSize: Math.min(largestWords, wordSize * 1.25) } : plan
}

function resize(open: OpenScene, page: Block, block: Block, factor: number): void {
  const { blocks } = open
  if (block.type.name === 'text') {
    if (factor > 1) fitAgain(open, page, block, { largest: factor })
    else blocks.write(block, 'text/fontSize', block.values['text/fontSize'] * factor)
    return
  }
  const texts = contentsOf(open, page).filter(({ type }) => type.name === 'text')
  // Texts are counted, not told apart, so a picture that already lies under one text may still
  // grow while the count stays at one.
  const covered = (frame: Rectangle) => texts.filter((text) => overlap(frame, frameOfText(text))).length
  // Steps run from large to small because the first that fits is taken; if none does, the block
  // keeps its frame. Shrinking has one step and skips the test.
  const frame = (factor > 1 ? [factor, 1.15, 1.08] : [factor])
    .map((step) => scaled(block.values, step, page.values))
    .find((grown) => factor < 1 || covered(grown) <= covered(block.values))
  if (frame) for (const side of ['x', 'y', 'width', 'height'] as const) blocks.write(block, side, frame[side])
}

/** It grows and shrinks about its middle, or from the edge of the page at which it stands. */
function scaled({ x, y, width, height }: Rectangle, factor: number, page: Pick<Rectangle, 'width' | 'height'>) {
  const within = (start: number, length: number, side: number) => {
    const [isAtStart, isAtEnd] = [start < 1, start + length > side - 1]
    const room = side - length * factor
    // On a page 1000 wide, a block of 400 that ends at the right edge grows by 1.25 to 500 and
    // starts at 500, so it still ends there. One that touches both edges or neither keeps its
    // middle, as far as the page has room.
    if (isAtStart !== isAtEnd) return isAtStart ? Math.min(0, room) : Math.max(0, room)
    return Math.max(0, Math.min(room, start - (length * (factor - 1)) / 2))
  }
  return {
    x: within(x, width, page.width),
    y: within(y, height, page.height),
    width: width * factor,
    height: height * factor,
  }
}

/**
 * Frames that merely touch do not overlap, since the comparisons are strict.
 */
const overlap = (a: Rectangle, b: Rectangle): boolean =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height
