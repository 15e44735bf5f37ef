import { inTurn } from 'basics/lists'
import { composePages } from '../../design/composePages'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { drawnPictures } from '../../design/plan/look/drawings'
import { otherPalette } from '../../design/plan/look/otherLook'
import { isOfStyle } from '../../design/plan/look/palettes'
import { shirtColorIn } from '../../design/plan/look/shirtColors'
import { themeIn } from '../../design/plan/look/themes'
import { pictureOf } from '../../design/scene/fills'
import { contentsOf, isText } from '../../design/scene/OpenScene'
import {
  adjustTone,
  type NextColor,
  paintGround,
  paintPart,
  paintToRead,
  resize,
  setLetters,
} from '../../design/scene/restyle'
import type { Edit, Shown } from './Edit'
import { meaningIn } from './grammar'
import { colorIn, letterCuts, quieter, sizeWished, tones, unread } from './looks'
import { blocksMeant, type IsMeant, pagesNamed } from './meant'
import { renewed, things, wherever } from './vocabulary'

/** How looks are changed: of the whole design, of its grounds and pictures, or of single things on it. */

export const groundIn = (next: NextColor, name?: string): Edit => ({
  // Under a picture nobody would see it.
  plan: (plan) => (plan.hasPictureGround ? { ...plan, hasPictureGround: undefined } : plan),
  scene: (open, plan) => {
    for (const page of pagesNamed(open, name)) paintGround(open, page, plan, next)
  },
})

export function toned(said: string): Edit | undefined {
  const wished = tones.filter(([words]) => said.search(words) >= 0)
  if (wished.length === 0) return undefined
  return {
    scene: (open) => {
      for (const block of pagesNamed(open).flatMap((page) => [page, ...contentsOf(open, page)]))
        if (block.values.name !== 'Logo' && pictureOf(open, block))
          for (const [, tone, step] of wished) adjustTone(open, block, tone, step)
    },
  }
}

/** Another size, weight or colour for single things, on the page of this name or on all; nothing when the words ask for none. */
export function partLook(said: string, isMeant: IsMeant, name?: string): Edit | undefined {
  const isUnread = said.search(unread) >= 0
  const size = sizeWished(said) ?? meaningIn(quieter, said)
  const [cuts, next] = [meaningIn(letterCuts, said), colorIn(said)]
  const isOther = !next && said.search(renewed) >= 0 && said.search(colorItself) >= 0
  if (!size && !cuts && !next && !isOther) return undefined
  return {
    isAboutSizes: size !== undefined || cuts !== undefined,
    scene: (open, { palette: { accent, second, ink } }) => {
      const other: NextColor = (color) => inTurn([accent, second, ink], [accent, second, ink].indexOf(color) + 1)
      for (const { page, block } of blocksMeant(open, isMeant, name)) {
        if (cuts) setLetters(open, page, block, cuts)
        if (size) resize(open, page, block, size)
        if (next || isOther) paintPart(open, page, block, next ?? other)
        else if (isUnread) paintToRead(open, page, block)
      }
    },
  }
}

const largestWords = 2
const letters = wherever(things.text, things.font)

export function wholeLook(said: string, { plan, style, page }: Shown): Edit | undefined {
  const size = sizeWished(said) ?? 1
  const isOther = said.search(renewed) >= 0 && said.search(colorItself) >= 0
  const colors = otherPalette(said, plan.palette, plan.style ?? style, isOther)
  const theme = colors || isOfStyle(plan.palette) ? undefined : themeIn(said)
  const palette = colors ?? theme?.palette
  // "Bigger on the back"
  if (page !== undefined) return size === 1 ? undefined : partLook(said, isText, plan.pages[page]?.name)
  if (size === 1 && !palette) return undefined
  if (size < 1 || (!palette && isFixed(plan))) return partLook(said, isText)
  return {
    isAboutSizes: size > 1,
    plan: (before) => ({
      ...(size > 1 ? withLargerWords(before, size, said.search(letters) >= 0) : before),
      ...(palette && { palette }),
      // "Pink with white letters"
      ...(before.shirt && palette && { shirt: shirtColorIn(said) ?? before.shirt }),
      ...(theme && said.search(colorItself) < 0 && { typefaces: { ...before.typefaces, display: theme.display } }),
    }),
    ...(palette && { redraws: drawnPictures }),
  }
}

/** All words at once are laid out anew, so that none is in another's way; where a picture takes the room of a list, it goes. */
function withLargerWords(plan: DesignPlan, by: number, isAboutWords: boolean): DesignPlan {
  const larger = { ...plan, wordSize: Math.min(largestWords, (plan.wordSize ?? 1) * by) }
  const sizeIn = (each: DesignPlan) =>
    Math.min(
      ...composePages(each).flatMap(({ blocks }) =>
        blocks.flatMap((block) => (block.kind === 'text' ? block.size : [])),
      ),
    )
  // On a menu a picture is an ornament.
  const isList = plan.texts.groups.filter(({ heading, rows }) => heading && rows.length > 0).length > 1
  if (!isAboutWords || !isList || plan.ownPictures?.[0]) return larger
  const plain = withoutPictures(larger)
  return sizeIn(larger) < sizeIn(plan) * 1.05 && sizeIn(plain) > sizeIn(plan) * 1.05 ? plain : larger
}

/** Without its pictures a design is laid out anew, so that no hole is left. */
export const withoutPictures = (plan: DesignPlan): DesignPlan => ({
  ...plan,
  pictures: [],
  isPlain: true,
  hasPictureGround: undefined,
})

/** Setups whose pages have words and pictures where they are, at the size that they have there. */
export const isFixed = ({ setup }: DesignPlan): boolean =>
  setup === 'store-listing' || setup === 'product-mockup' || setup === 'photo-editor'

const colorItself = wherever('colou?rs?, palette', 'farben?', things.ground)
