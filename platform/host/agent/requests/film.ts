import { setupFacts } from 'configurations'
import { withLength } from '../../design/film/cut'
import { picturesToCome } from '../../design/film/withClips'
import { consistsOf } from '../../design/plan/brief/wholly'
import type { Sound, Translated } from '../../design/plan/DesignPlan'
import { secondsIn, secondsSaid, soundsIn } from '../../design/plan/planFromMessage'
import { notesWords } from '../../design/plan/texts/speakerNotes'
import type { Reader } from './Edit'
import { askedWith, designItself, fillers, verbs, wherever } from './vocabulary'

/** What belongs to a design as a whole and isn't seen on its pages: a film's length and sounds, and notes for a speaker. */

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

const notes = wherever(notesWords.source, 'notes, notizen')

/** "Add speaker notes", "remove the notes" */
export const speakerNotes: Reader = (asked, { plan }) => {
  const gone = askedWith(verbs.remove, asked)
  if (asked.search(notes) < 0 || !consistsOf(gone ?? asked, notes, adding, fillers)) return undefined
  if (plan.setup !== 'slide-deck')
    return { failed: { en: 'Only slides have speaker notes.', de: 'Notizen gibt es nur zu Folien.' } }
  return {
    plan: (before) => ({ ...before, hasNotes: gone === undefined }),
  }
}
