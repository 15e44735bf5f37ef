import { essenceOf } from '../../essenceOf'
import { GenerationFailure } from '../../GenerationFailure'
import { type Color, colorsIn, hasLight } from '../colors'
import { namesGround, namesThing } from '../composePicture'
import { type Look, lookFor } from './looks'

/** What is to become of given pictures. */
export interface Wish {
  /** Concerns the ground alone, and not what stands before it. */
  readonly isForGround: boolean
  /** What takes the ground's place: one colour, a scene that these words speak of, or nothing. */
  readonly newGround?: { readonly color: Color } | { readonly scene: string } | 'nothing'
  readonly look?: Look
  /** Words for another light or colour. */
  readonly light?: string
  /** Words for what is put into the picture. */
  readonly things?: string
}

const taking = /\b(?:remove|delete|erase|without|not?|don['’]?t|less|fewer|move|cut out|get rid)\b/i
const adding = /\b(?:add|put|place|include|insert)\b/i
const exchanging = /\b(?:swap|change|replace|exchange|new)\b/i
const joining = /\b(?:combine|join|merge|blend|mix|collage|together|next to|beside|side|left|right|add|put|place)\b/i

/** The page as a picture is wanted as it is. */
const wholePage = /^follow instructions but don't add/i

/** Reads what can be done. A wish without a known word is refused, since any result would be a claim. */
export function readWish(prompt: string, pictures: number): Wish {
  if (wholePage.test(prompt)) return { isForGround: false }
  const [, before, after = ''] = /^(.*?)\bback(?:ground|drop)\b\s*(?:to|with|into|by|in)?\b(.*)$/is.exec(prompt) ?? []
  if (before !== undefined) return wishForGround(before, after)
  if (taking.test(prompt)) throw refusal()
  const { look, rest } = lookFor(prompt)
  const wish = {
    isForGround: false,
    look,
    light: hasLight(rest) || colorsIn(rest).length > 0 ? rest : undefined,
    things: adding.test(prompt) && namesThing(rest) ? rest : undefined,
  }
  if (!wish.look && !wish.light && !wish.things && !(pictures > 1 && joining.test(prompt))) throw refusal()
  return wish
}

function wishForGround(before: string, after: string): Wish {
  if (taking.test(before) || /\b(?:transparent|clear|nothing|none)\b/i.test(after))
    return { isForGround: true, newGround: 'nothing' }
  const { look } = lookFor(`${before} ${after}`)
  if (look && !exchanging.test(before)) return { isForGround: true, look }
  const scene = after.trim() ? after : before
  const [color] = colorsIn(scene)
  // "A plain white one" is a colour, and "a white room" a place.
  if (color && essenceOf(scene.replace(/\b(?:plain|solid|pure|simple|colou?r|one)\b/gi, '')).split(' ').length === 1)
    return { isForGround: true, newGround: { color } }
  if (!color && !namesGround(scene) && !hasLight(scene)) throw refusal()
  // Photos are mostly taken by day.
  return { isForGround: true, newGround: { scene: hasLight(scene) ? scene : `${scene} by day` } }
}

const refusal = () =>
  new GenerationFailure(
    'declined',
    'The local model doesn’t know how to change a picture like that. It stays as it is.',
  )
