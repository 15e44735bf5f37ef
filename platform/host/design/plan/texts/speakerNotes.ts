import { anyOf } from '../brief/briefText'
import type { DesignPlan, Translated } from '../DesignPlan'

/** What a speaker says to each slide, beside what stands on it. */

export const notesWords = anyOf(
  "(?:speaker'?s?|speaker’s|presenter'?s?|presenter’s|speaking|presentation)[ -]?notes?|talking points|\\p{L}*notizen|sprechertexte?n?|redetexte?n?",
)

interface Notes {
  readonly cover: (headline: string) => string
  /** By the title of the slide. */
  readonly known: Readonly<Record<string, string>>
  /** For what the person's own slides tell, one after the other. */
  readonly own: readonly ((title: string) => string)[]
}

const notes: Translated<Notes> = {
  en: {
    cover: (headline) =>
      `Welcome everybody, and say who you are. “${headline}”: tell in one sentence why it matters to you, and what people will know at the end. Then pause before the next slide.`,
    known: {
      'The problem':
        'Begin with one person who has this problem. What happens on a normal day? Give one number, and ask who in the room knows it.',
      'The idea': 'Say the idea in one sentence, slowly. Leave the slide up for a moment before you explain it.',
      'How it works':
        'Go through it as somebody who uses it for the first time: what they do first, what happens then, and what they have in the end. Show it if you can.',
      'Who it’s for': 'Describe two or three people who need it most. Say how many there are, and how you know.',
      'Why now': 'Name the one thing that has changed lately. What would be lost if all this waited for a year?',
      'The plan': 'Say what comes first, and by when. Leave out what can wait; you can tell more if somebody asks.',
      'What it takes': 'Give three figures: time, people and money. Say what each of them is for.',
      'What could go wrong': 'Name the greatest risk yourself, before others do, and then what you would do about it.',
      'The next step':
        'Ask for one thing only, and say by when you need it. Thank everybody, and leave this slide up while you answer questions.',
    },
    own: [
      (title) => `“${title}”: begin with an example that everybody knows. Then say what follows from it.`,
      (title) => `Say why “${title}” matters to the people in the room, and give one figure or one story for it.`,
      (title) => `“${title}”: sum it up in one sentence, then ask whether there are questions before you go on.`,
    ],
  },
  de: {
    cover: (headline) =>
      `Begrüße alle und sag, wer du bist. „${headline}“: Erzähl in einem Satz, warum dir das wichtig ist und was man am Ende wissen wird. Mach eine kurze Pause vor der nächsten Folie.`,
    known: {
      'Das Problem':
        'Beginne mit einem Menschen, der dieses Problem hat. Was passiert an einem normalen Tag? Nenn eine Zahl und frag, wer das im Raum kennt.',
      'Die Idee': 'Sag die Idee in einem Satz, und langsam. Lass die Folie kurz stehen, bevor du sie erklärst.',
      'So geht es':
        'Geh es durch wie jemand, der es zum ersten Mal benutzt: was man zuerst tut, was dann passiert und was man am Ende hat. Zeig es, wenn du kannst.',
      'Für wen':
        'Beschreib zwei oder drei Menschen, die es am meisten brauchen. Sag, wie viele es sind und woher du das weißt.',
      'Warum jetzt': 'Nenn das eine, das sich zuletzt geändert hat. Was ginge verloren, wenn alles ein Jahr wartet?',
      'Der Plan': 'Sag, was zuerst kommt und bis wann. Lass weg, was warten kann; auf Fragen kannst du mehr erzählen.',
      'Was es braucht': 'Nenn drei Zahlen: Zeit, Menschen und Geld. Sag bei jeder, wofür.',
      'Was schiefgehen kann': 'Nenn das größte Risiko selbst, bevor es andere tun, und dann, was du dagegen tätest.',
      'Der nächste Schritt':
        'Bitte nur um eines und sag, bis wann du es brauchst. Dank allen und lass diese Folie stehen, während du Fragen beantwortest.',
    },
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
  const { cover, known, own } = notes[texts.language]
  if (slot === 0) return cover(texts.headline)
  const title = texts.points[(slot - 1) % texts.points.length]?.title ?? ''
  return known[title] ?? own[(slot - 1) % own.length](title)
}
