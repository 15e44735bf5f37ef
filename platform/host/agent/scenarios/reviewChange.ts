import type { StoredTab } from '../../store/records'
import type { Script } from '../chooseScript'
import type { Step } from '../Turn'
import { script } from '../turns'
import { readWishes } from '../wishes/readWishes'
import { ordinalIn, placeNamed } from '../wishes/Wish'
import { carryOut } from './editExisting'

/** A message instead of an approval: the agent changes what is under review and asks again. The rest of its work follows later. */
export function reviewChange(message: string, { review, plan }: StoredTab, rest: readonly Step[]): Script {
  const { wishes } = readWishes(message, plan!)
  const isAboutOne = wishes.every(({ picture }) => picture !== undefined)
  if (review?.kind === 'images' && isAboutOne) {
    const named =
      wishes[0]?.picture ??
      placeNamed(message, '(?:pictures?|images?|ones?|photos?|bild(?:er)?)') ??
      ordinalIn(message) ??
      0
    const last = review.items.length - 1
    const picture = named < 0 ? last : Math.min(named, last)
    return {
      builds: true,
      script: script(
        { waitMs: 400, do: 'work', label: 'Generating an image' },
        { waitMs: 0, do: 'regenerate', picture },
        { waitMs: 1800, do: 'redraw', picture },
        { waitMs: 300, do: 'review', kind: 'images' },
        rest,
      ),
    }
  }
  return {
    builds: true,
    script: script(
      carryOut(message, [], plan!).script,
      { waitMs: 300, do: 'review', kind: review?.kind ?? 'images' },
      rest,
    ),
  }
}
