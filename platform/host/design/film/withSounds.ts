/*
 * Composes a film's pages and keeps one WAV per page and sound in the store, speech from the
 * voice-over and the rest from the tune worker. Each recording carries a key of what it was made
 * from, so a later call makes only those whose key differs.
 */
import type { Shelf, Store } from '../../store/Store'
import { tuneForFilm } from '../../workers'
import { composePages } from '../composePages'
import type { PageLayout } from '../PageLayout'
import type { DesignPlan, Recording, Sound } from '../plan/DesignPlan'
import { seedOf } from '../seedOf'
import { usualSeconds } from '../values/secondsIn'
import { voiceOver } from './voiceOver'

const jingleSeconds = 1

/** Each page of a film has sounds of its own. */
export const recordingName = (sound: Sound, page: number) => `${sound} ${page}`

/** A film with its sounds as files, made anew where its length or its words are others by now. */
export async function withSounds(store: Store, shelf: Shelf, plan: DesignPlan): Promise<DesignPlan> {
  const { sounds = [], seconds = usualSeconds, seed, recordings: before = {} } = plan
  let recordings = before
  for (const [index, page] of sounds.length > 0 ? composePages(plan).entries() : [])
    for (const sound of sounds) {
      const name = recordingName(sound, index)
      // With 5 seconds and seed 7, the tune of page index 2 has the key "5 9".
      const of = `${seconds} ${sound === 'speech' ? seedOf(scriptOf(page)) : seed + index}`
      // A recording with `ownSeconds` stays whatever its key says.
      if (recordings[name]?.of === of || recordings[name]?.ownSeconds) continue
      const bytes = await (sound === 'speech'
        ? voiceOver(page, seconds)
        : tuneForFilm(seconds, seed + index, sound === 'sound' ? jingleSeconds : seconds))
      const made: Recording = { of, file: await store.keepFile(shelf, bytes, 'wav') }
      recordings = { ...recordings, [name]: made }
    }
  // The same object comes back when nothing was made, as `recordings` is only ever replaced by a
  // copy.
  return recordings === before ? plan : { ...plan, recordings }
}

const scriptOf = ({ blocks }: PageLayout): string =>
  JSON.stringify(blocks.map((block) => (block.kind === 'text' ? [block.text, block.time] : [])))
