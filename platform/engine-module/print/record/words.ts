/*
 * Thins out writings that are only read, so that the same words at the same place are kept once,
 * or not at all where a visible writing says them. The visible ones are gathered first, through
 * all groups, because one may come after its unseen double.
 */
import type { Item, Writing } from './items'

/** It only says what other items show. */
export const isUnseen = (item: Item): item is Writing => item.type === 'writing' && !item.look

/** A text is drawn several times over for its stroke and shadow, but read once. */
export function saidOnce(items: readonly Item[]): readonly Item[] {
  const said = new Set<string>()
  const collect = (items: readonly Item[]) => {
    for (const item of items) {
      if (item.type === 'writing' && item.look) said.add(placeOfWords(item))
      if (item.type === 'group') collect(item.items)
    }
  }
  collect(items)
  const isNew = (writing: Writing) => {
    const place = placeOfWords(writing)
    // Adding returns the set, which is truthy, so the first writing passes and bars its
    // repetitions.
    return !said.has(place) && Boolean(said.add(place))
  }
  const kept = (items: readonly Item[]): readonly Item[] =>
    items.flatMap((item): Item | readonly Item[] => {
      if (item.type === 'group') return { ...item, items: kept(item.items) }
      if (item.type === 'drawn') return { ...item, writings: item.writings.filter(isNew) }
      return isUnseen(item) && !isNew(item) ? [] : item
    })
  return kept(items)
}

function placeOfWords({ letters, map }: Writing): string {
  const [, , x = 0, y = 0] = letters.forms
  // Rounding hides tiny differences of place: a map that only moves by 10.2 and 20 takes x 5, y 0
  // to "15 20".
  const places = [map.a * x + map.c * y + map.e, map.b * x + map.d * y + map.f].map(Math.round)
  return `${places.join(' ')} ${letters.texts.join('')}`
}
