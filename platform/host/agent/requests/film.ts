import { setupFacts } from 'configurations'
import { withLength } from '../../design/film/cut'
import { picturesToCome } from '../../design/film/withClips'
import { consistsOf } from '../../design/plan/brief/wholly'
import { secondsIn, secondsSaid } from '../../design/plan/format/secondsIn'
import { soundsIn } from '../../design/plan/planFromMessage'
import type { Reader } from './Edit'
import { designItself, fillers, wherever } from './vocabulary'

const length = new RegExp(secondsSaid.source, 'giu')
const besides = wherever(
  'long, too long, too short, enough, last, takes?, shorten, about, around, add, under, voice, voice-?overs?, spoken, narrator, narration, music, soundtrack, song, sound effects?, sounds?',
  'lang, zu lang, zu kurz, reicht, reichen, genug, dauern?, dauert, kürzen, füge, hinzu, dazu, unter, stimme, sprecher, sprecherin, musik, melodie, geräusche?, töne',
)

/** "20 seconds", "add music": what belongs to a film as a whole. All that happens in it gets longer or shorter with it. */
export const film: Reader = (asked, { plan }) => {
  const [hasLength, sounds] = [asked.search(length) >= 0, soundsIn(asked)]
  if (!(hasLength || sounds.length > 0) || !consistsOf(asked, length, besides, designItself, fillers)) return undefined
  if (setupFacts[plan.setup].kind !== 'film')
    return { failed: { en: 'Only films have a length and sounds.', de: 'Länge und Töne haben nur Filme.' } }
  return {
    plan: (before) => {
      const heard = [...new Set([...(before.sounds ?? []), ...sounds])]
      const next = heard.length > 0 ? { ...before, sounds: heard } : before
      return hasLength ? withLength(next, secondsIn(asked)) : next
    },
    ...(hasLength && { redraws: picturesToCome }),
  }
}
