import { setupFacts } from 'configurations'
import { withLength } from '../../design/film/cut'
import { picturesToCome } from '../../design/film/withClips'
import { consistsOf } from '../../design/plan/brief/wholly'
import type { Sound, Translated } from '../../design/plan/DesignPlan'
import { secondsIn, secondsSaid, soundsIn } from '../../design/plan/planFromMessage'
import type { Reader } from './Edit'
import { designItself, fillers, wherever } from './vocabulary'

/** What belongs to a film as a whole: its length, and what is to be heard. */

const onlyFilms: Translated<string> = {
  en: 'Only films have a length and sounds.',
  de: 'Länge und Töne haben nur Filme.',
}
const length = new RegExp(secondsSaid.source, 'giu')
const lasting = wherever('long, last, takes?, shorten, about, around', 'lang, dauern?, dauert, kürzen')

/** A film gets longer or shorter with all that happens in it. */
export const filmLength: Reader = (asked, { plan }) => {
  if (asked.search(length) < 0 || !consistsOf(asked, length, lasting, designItself, fillers)) return undefined
  if (setupFacts[plan.setup].kind !== 'film') return { failed: onlyFilms }
  const seconds = secondsIn(asked)
  return {
    plan: (before) => withLength(before, seconds),
    redraws: picturesToCome,
  }
}

const heard = wherever(
  'voice, voice-?overs?, spoken, narrator, narration, music, soundtrack, song, sound effects?, sounds?',
  'stimme, sprecher, sprecherin, musik, melodie, geräusche?, töne',
)
const adding = wherever('add, under', 'füge, hinzu, dazu, unter')

export const sounds: Reader = (asked, { plan }) => {
  const wanted = soundsIn(asked)
  if (wanted.length === 0 || !consistsOf(asked, heard, adding, designItself, fillers)) return undefined
  if (setupFacts[plan.setup].kind !== 'film') return { failed: onlyFilms }
  return {
    plan: (before) => ({ ...before, sounds: [...new Set<Sound>([...(before.sounds ?? []), ...wanted])] }),
  }
}
