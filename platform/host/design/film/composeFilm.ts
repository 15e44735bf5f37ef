import { itemAt } from 'basics/lists'
import { pictureIn } from '../compositions/blocks'
import type { Layout, Page } from '../compositions/Page'
import type { TextBlock } from '../PageLayout'
import type { DesignPlan } from '../plan/DesignPlan'
import { bottomOf, groundOf, textBlock } from '../textBlock'
import { cutOf, overlapBefore, type Shot, type Stretch } from './cut'
import { type FilmWords, wordsOfFilm } from './wordsOfFilm'

/** A film's page: pictures that fill it one after the other, and words that come in with theirs, each on a ground of its own. */
export function composeFilm(page: Page, plan: DesignPlan): Layout {
  const { width, height, palette } = page
  const shots = cutOf(plan, page.index)
  const groups = wordsOfFilm(plan.texts, page.index)
  return {
    ground: palette.ground,
    blocks: [
      ...shots.map(({ picture, ...time }) => ({ ...pictureIn({ x: 0, y: 0, width, height }, picture), time })),
      ...spread(groups, shots).flatMap(({ words, time }) => labels(page, words, time)),
    ],
  }
}

/** Which words are there when: the first come with the first picture, the last stay to the end, and those between share the rest. */
function spread(
  groups: readonly FilmWords[],
  shots: readonly Shot[],
): readonly { readonly words: FilmWords; readonly time: Stretch }[] {
  const count = Math.min(groups.length, shots.length)
  const starts = Array.from({ length: count }, (_, place) => Math.round((place * shots.length) / count))
  const beginOf = (shot: number) => itemAt(shots, shot).from + overlapBefore(shots, shot) / 2
  return starts.map((shot, place) => {
    const from = beginOf(shot)
    const [next, last] = [starts[place + 1], itemAt(shots, -1)]
    const end = next === undefined ? last.from + last.seconds : beginOf(next)
    return { words: together(groups, place, count), time: { from, seconds: end - from } }
  })
}

/** A short film says several things at once, but for its headline. */
function together(groups: readonly FilmWords[], place: number, count: number): FilmWords {
  if (count === 1) return groups.flat()
  const [headline = [], ...others] = groups
  const from = (part: number) => Math.ceil((part * others.length) / (count - 1))
  return place === 0 ? headline : others.slice(from(place - 1), from(place)).flat()
}

/** One under the other from the top of the room for words: what is drawn stands in the lower two thirds of most pictures. */
function labels(page: Page, words: FilmWords, time: Stretch): readonly TextBlock[] {
  const { height, unit, fine, palette, words: room, display, strong, on } = page
  const color = palette.ground
  const looks = {
    headline: { face: display, usual: 14, air: 0.22, lineHeight: 1.05 },
    text: { face: strong, usual: (words.length > 1 ? 5.4 : 7.5) * fine, air: 0.45, lineHeight: 1.3 },
  }
  const end = words.length > 1 ? room.y + room.height * 0.8 : height * 0.36
  const setAt = (scale: number) => {
    const placed: TextBlock[] = []
    for (const { look, ...text } of words) {
      const { face, usual, air, lineHeight } = looks[look]
      const size = usual * unit * scale
      const padding = size * air
      const place = { x: room.x + padding, y: 0, width: room.width - padding * 2, height }
      const block = textBlock({ ...text, ...place, face, lineHeight, color: on(color), largest: size, smallest: size })
      const made: TextBlock = { ...block, ground: { color, padding }, time }
      const former = placed.at(-1)
      placed.push({ ...made, y: (former ? bottomOf(groundOf(former)) : room.y) - groundOf(made).y })
    }
    return placed
  }
  const fits = (label: TextBlock) => bottomOf(groundOf(label)) <= end && groundOf(label).width <= room.width
  let scale = 1
  while (scale > 0.2 && !setAt(scale).every(fits)) scale *= 0.94
  return setAt(scale)
}
