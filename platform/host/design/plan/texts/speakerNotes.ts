/*
 * Gives the spoken notes to one slide by putting its title, or the design's headline, into a ready
 * text in the language of the plan. notesFor finds the slide's group by its page and the template
 * by its slot, while notesWords matches the ways in which people name such notes.
 */
import { anyOf } from '../brief/briefText'
import type { DesignPlan, Translated } from '../DesignPlan'

/** What a speaker says to each slide, beside what stands on it. */

export const notesWords = anyOf(
  "(?:speaker'?s?|speaker’s|presenter'?s?|presenter’s|speaking|presentation)[ -]?notes?|talking points|\\p{L}*notizen|sprechertexte?n?|redetexte?n?",
)

interface Notes {
  readonly cover: (headline: string) => string
  /** For the slides after it, one after the other. */
  readonly own: readonly ((title: string) => string)[]
}

const notes: Translated<Notes> = {
  en: {
    cover: (headline) =>
      `Welcome everybody, and say who you are. “${headline}”: tell in one sentence why it matters to you, and what people will know at the end. Then pause before the next slide.`,
    own: [
      (title) => `“${title}”: begin with an example that everybody knows. Then say what follows from it.`,
      (title) => `Say why “${title}” matters to the people in the room, and give one figure or one story for it.`,
      (title) => `“${title}”: sum it up in one sentence, then ask whether there are questions before you go on.`,
    ],
  },
  de: {
    cover: (headline) =>
      `Begrüße alle und sag, wer du bist. „${headline}“: Erzähl in einem Satz, warum dir das wichtig ist und was man am Ende wissen wird. Mach eine kurze Pause vor der nächsten Folie.`,
    own: [
      (title) => `„${title}“: Beginne mit einem Beispiel, das alle kennen. Sag dann, was daraus folgt.`,
      (title) => `Sag, warum „${title}“ für die Menschen im Raum zählt, und nenn dazu eine Zahl oder eine Geschichte.`,
      (title) => `„${title}“: Fass es in einem Satz zusammen und frag, ob es Fragen gibt, bevor du weitergehst.`,
    ],
  },
}

/** The notes to the slide of this place in the first design; none where nobody asked for them. */
export function notesFor({ hasNotes, texts }: Pick<DesignPlan, 'hasNotes' | 'texts'>, slot: number): string {
  if (!hasNotes) return ''
  const { cover, own } = notes[texts.language]
  const { heading, rows = [] } = texts.groups.find(({ page }) => page === slot) ?? {}
  // With || an empty heading gives way to the first row too, which ?? would not do.
  const title = heading || rows[0]
  // Slot 1 takes the first template, and with three of them slot 4 begins again at the first. Slot
  // 0 gives the index -1, which holds nothing, so the cover has to be chosen for it below.
  const say = own[(slot - 1) % own.length]
  return slot === 0 || !title || !say ? cover(texts.headline) : say(title)
}
