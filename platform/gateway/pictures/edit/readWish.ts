import { formatHex } from 'culori'
import { essenceOf, without } from '../../essenceOf'
import { GenerationFailure } from '../../GenerationFailure'
import { type Color, colorsIn, hasLight, lightWords } from '../colors'
import { namesThing, thingWords, wordsShownIn } from '../composePicture'
import { inOwnWords } from '../inOwnWords'
import { inColors, type Look, looksFor } from './looks'

/** What is to become of given pictures. */
export interface Wish {
  /** Concerns the ground alone, and not what stands before it. */
  readonly isForGround: boolean
  /** What takes the ground's place: one colour, a scene that these words speak of, or nothing. */
  readonly newGround?: { readonly color: Color } | { readonly scene: string } | 'nothing'
  readonly looks?: readonly Look[]
  /** Words for another light or colour. */
  readonly light?: string
  /** Words for what is put into the picture. */
  readonly things?: string
}

const taking = /\b(?:remove|delete|erase|without|no|not|don['’]?t|less|fewer|move|cut out|get rid of)\b/i
const adding = /\b(?:add|put|place|include|insert)\b/i
/** What is added stands beside what is there: no cat gets a hat. */
const ontoThing = /\b(?:on|onto|in|into|inside)\b(.*)/is
const exchanging = /\b(?:swap|change|replace|exchange|new)\b/i
const keeping = /\b(?:keep|leave|except)\b/i
const joining = /\b(?:combine|join|merge|blend|mix|collage|together|next to|beside|side|left|right)\b/i

/** Light can be put into a picture, but no snow. */
const weather = /\b(?:snow\w*|rain\w*|storm\w*|frost\w*|ice|icy|christmas|halloween)\b/i
/** Only grounds have it. */
const nightSky = /\b(?:stars?|starry|moon)\b/i
const timeOfDay = /\b(?:sunset|sunrise|dawn|dusk|evening|golden|warm|light)\b/i

/** What people say about a place without asking for anything in it. */
const aroundPlaces = /\b(?:over|at|by|near|behind|under|from|beautiful|lovely|nice|pretty|plain|simple|clear|full)\b/i

/** The whole page is wanted as it is. */
const wholePage = /^follow instructions but don't add/i

/** Reads what can be done. A wish that isn't understood to its last word is refused, since any result would be a claim. */
export function readWish(prompt: string, pictures: number): Wish {
  if (wholePage.test(prompt)) return { isForGround: false }
  const wish = inOwnWords(prompt)
  const [, before, after = ''] = /^(.*?)\bback(?:ground|drop)\b\s*(?:to|with|into|by|in)?\b(.*)$/is.exec(wish) ?? []
  if (before !== undefined) return wishForGround(before, after)
  if (taking.test(wish)) throw refusal()
  // The other words tell what the pictures show.
  if (pictures > 1 && joining.test(wish)) {
    const { looks, rest } = looksFor(/\b(?:as|like|in|into)\b.*/is.exec(wish)?.[0] ?? '')
    return { isForGround: false, looks: essenceOf(without(rest, [joining])) ? [] : looks }
  }
  if (weather.test(wish) || nightSky.test(wish) || isForPart(wish)) throw refusal()
  const { looks, rest } = looksFor(wish)
  const light = hasLight(rest) ? rest : undefined
  if (!adding.test(rest)) {
    const colors = colorsIn(rest)
    const tint = colors.length > 0 ? [inColors(colors)] : []
    return understood({ isForGround: false, looks: [...looks, ...tint], light }, without(rest, lightWords))
  }
  if (namesThing(ontoThing.exec(rest)?.[1] ?? '')) throw refusal()
  if (namesThing(rest))
    return understood(
      { isForGround: false, looks, things: rest },
      without(rest, [adding, ...thingWords, ...lightWords.slice(-1)]),
    )
  return understood({ isForGround: false, looks, light }, without(rest, [adding, timeOfDay]))
}

/** Its words, or one of its colours in place of another. */
const isForPart = (text: string) =>
  /\btext\b/i.test(text) ||
  (exchanging.test(text) && colorsIn(text.replace(/\b(?:to|into|with|by)\b.*/is, '')).length > 0)

function understood(wish: Wish, rest: string): Wish {
  const isEmpty = !wish.looks?.length && !wish.light && !wish.things
  if (isEmpty || essenceOf(rest)) throw refusal()
  return wish
}

function wishForGround(before: string, after: string): Wish {
  if (keeping.test(before)) throw refusal()
  if (/^(?:transparent|clear|nothing|none|remove)$/i.test(essenceOf(after)))
    return { isForGround: true, newGround: 'nothing' }
  if (taking.test(before)) {
    // "Remove the person from the background"
    if (/\b(?:from|in|of|on)\b/i.test(without(before, [taking])) || essenceOf(without(after, [aroundPlaces])))
      throw refusal()
    return { isForGround: true, newGround: 'nothing' }
  }
  const { looks, rest: others } = looksFor(`${before} ${after}`)
  if (looks.length > 0 && !exchanging.test(before)) return understood({ isForGround: true, looks }, others)
  const scene = after.trim() ? after : before
  const color = plainColorIn(scene)
  if (color) return { isForGround: true, newGround: { color } }
  const shown = wordsShownIn(scene)
  if (shown.length === 0 && !hasLight(scene)) throw refusal()
  const rest = without(scene, [exchanging, aroundPlaces, ...shown])
  if (weather.test(rest) || essenceOf(without(rest, lightWords))) throw refusal()
  // Photos are mostly taken by day.
  return { isForGround: true, newGround: { scene: hasLight(scene) ? scene : `${scene} by day` } }
}

/** "A plain white one", "dark blue" or "#ff8800" are colours, and "a white room" a place. */
function plainColorIn(text: string): Color | undefined {
  const [code] = /#[\da-f]{3,8}\b/i.exec(text) ?? []
  const name = essenceOf(text.replace(/\b(?:plain|solid|pure|simple|colou?r|one|background)\b/gi, ''))
  return code || name.includes(' ') ? formatHex(code ?? name.replace(' ', '')) : colorsIn(name)[0]
}

const refusal = () =>
  new GenerationFailure(
    'declined',
    'The local model doesn’t know how to change a picture like that. It stays as it is.',
  )
