import { itemAt } from 'basics/lists'
import { pictureIn } from '../compositions/blocks'
import type { Layout, Page } from '../compositions/Page'
import type { TextBlock } from '../PageLayout'
import type { DesignPlan } from '../plan/DesignPlan'
import { groundOf, textBlock } from '../textBlock'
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

/** One under the other from the top of the room for words: what is drawn stands in the lower half of most pictures. */
function labels(page: Page, words: FilmWords, time: Stretch): readonly TextBlock[] {
  const { width, height, unit, fine, palette, words: room, display, strong, on } = page
  const looks = {
    headline: { face: display, largest: 14, ground: palette.ground, lineHeight: 1.05 },
    text: { face: strong, largest: (words.length > 1 ? 5.4 : 7.5) * fine, ground: palette.ground, lineHeight: 1.3 },
  }
  // One text leaves free what is drawn below it.
  const above = height - Math.min(width, height) * 0.62 - room.y
  const share = words.length > 1 ? (room.height * 0.8) / words.length : above
  const placed: TextBlock[] = []
  for (const { name, text, says, look } of words) {
    const { face, ground, lineHeight, ...limits } = looks[look]
    const largest = Math.min(limits.largest * unit, share / 1.6)
    const padding = largest * (look === 'headline' ? 0.22 : 0.45)
    const block = textBlock({
      name,
      says,
      text,
      face,
      color: on(ground),
      x: room.x + padding,
      y: 0,
      width: room.width - padding * 2,
      height: share - padding * 2,
      largest,
      smallest: Math.min(unit * 1.6, largest),
      lineHeight,
    })
    const made: TextBlock = { ...block, ground: { color: ground, padding }, time }
    const former = placed.at(-1)
    const top = former ? groundOf(former).y + groundOf(former).height : room.y
    placed.push({ ...made, y: top - groundOf(made).y })
  }
  return placed
}
