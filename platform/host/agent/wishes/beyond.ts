/*
 * Answers what the agent can't do with a fixed sentence in English and German. The asked text is
 * cut into clauses, and each clause is held against a table of patterns from top to bottom; the
 * first row that fits gives the reply. The resulting wish covers the whole clause but has neither
 * a plan nor an edit, so it asks for no change to the design, and its done and failed sentences
 * are the same. Clauses in which something is closed already are passed over, so this reader has
 * to come after those that can act.
 */
import { anyOf } from '../../design/plan/brief/briefText'
import type { Translated } from '../../design/plan/DesignPlan'
import { clausesOf, closed, type Reader, type Wish } from './Wish'

/**
 * Doubles as the reply in the first row of the table below. That row's pattern is anchored at both
 * ends, so “help” alone gets this list, while “help me with the title” goes on to the other rows.
 * A new ability has to be added in both languages.
 */
export const abilities: Translated<string> = {
  en: 'I’m a scripted agent: I can change words, facts, colours, pictures, typefaces and pages, put a style or its logo on a design, and make it in another format.',
  de: 'Ich bin ein Agent nach Skript: Ich kann Texte, Angaben, Farben, Bilder, Schriften und Seiten ändern, einen Stil oder sein Logo anwenden und ein anderes Format daraus machen.',
}

/** What people ask for that the agent can't do, and where they find it instead. */
const answers: readonly (readonly [words: RegExp, said: Translated<string>])[] = [
  [/^(?:what can you do|help|help me|how does (?:this|it) work|was kannst du(?: alles)?|hilfe|hilf mir)$/i, abilities],
  [
    anyOf('qr[ -]?codes?'),
    {
      en: 'I can’t make QR codes. If you have one as a picture, drop it onto the page.',
      de: 'QR-Codes kann ich nicht machen. Wenn du einen als Bild hast, zieh ihn auf die Seite.',
    },
  ],
  [
    anyOf(
      '(?:more|longer|better|catchier|rewrite|rephrase|mehr|längere[nrs]?|bessere[nrs]?|formulier\\p{L}*) (?:\\p{L}+ )?(?:texts?|words|headlines?|titles?|texte?|worte|überschrift|titel)|(?:texts?|headline|title|überschrift|titel) (?:longer|catchier|länger)',
    ),
    {
      en: 'I can’t write it anew. Give me the words, and I put them in.',
      de: 'Neu schreiben kann ich das nicht. Gib mir die Worte, und ich setze sie ein.',
    },
  ],
  [
    anyOf(
      '(?:swap|duplicate|copy|reorder|sort|switch|vertausch\\p{L}*|duplizier\\p{L}*|kopier\\p{L}*|sortier\\p{L}*) (?:the |die )?(?:\\p{L}+ )?(?:pages?|slides?|cards?|seiten?|folien?|karten?)',
    ),
    {
      en: 'I can’t sort or copy pages. In the editor you can drag them into another order.',
      de: 'Seiten sortieren oder kopieren kann ich nicht. Im Editor kannst du sie an eine andere Stelle ziehen.',
    },
  ],
  [
    anyOf(
      '(?:real|actual|proper|echte[ns]?) (?:photos?|pictures?|fotos?|bild(?:er)?)|(?:be|as|into|with|a|ein|als|mit) (?:photo|foto)(?:graph)?s?',
    ),
    {
      en: 'I can only draw. Send me a photo, and it takes the picture’s place.',
      de: 'Ich kann nur zeichnen. Schick mir ein Foto, und es kommt an die Stelle des Bildes.',
    },
  ],
  [
    anyOf('crop(?:ped)?|(?:zu|be)schneiden?|zuschnitt'),
    {
      en: 'I can’t crop pictures. Select one, and Crop is in the editor’s bar.',
      de: 'Bilder zuschneiden kann ich nicht. Wähl eins aus, dann steht „Crop“ in der Leiste des Editors.',
    },
  ],
  [
    anyOf('bold|italics?|underlined?|fett|kursiv|unterstrichen'),
    {
      en: 'I can’t make words bold, italic or underlined. Select them on the page, and you find it in the bar above.',
      de: 'Fett, kursiv oder unterstrichen kann ich nicht setzen. Wähl die Worte auf der Seite aus, dann steht es in der Leiste darüber.',
    },
  ],
  [
    anyOf(
      '(?:move|put|place|shift|bring|swap) [^.!?]{0,40}(?:behind|in front|under|top|bottom|left|right|corner|up|down|middle|higher|lower|above|below|on the (?:front|back))|(?:verschieb\\p{L}*|setz\\p{L}*|rück\\p{L}*|stell\\p{L}*) [^.!?]{0,40}(?:oben|unten|links|rechts|ecke|mitte|höher|tiefer|vorne?|hinten)|(?:in|to|at) the (?:top|bottom|upper|lower)[ -]?(?:left|right)?(?: corner)?',
    ),
    {
      en: 'I can’t move things on the page. Drag them to their place, and they stay there whatever else I change.',
      de: 'Verschieben kann ich auf der Seite nichts. Zieh es an seinen Platz, dann bleibt es dort, was ich auch sonst ändere.',
    },
  ],
  [
    anyOf(
      '(?:export|download|save|print|send|exportier\\p{L}*|speicher\\p{L}*|druck\\p{L}*|schick\\p{L}*) (?:\\p{L}+ ){0,3}(?:it|this|them|pdf|png|jpe?g|file|design|es|das|datei)',
    ),
    {
      en: 'That is yours to do: File in the editor’s bar exports the design, as a PDF too.',
      de: 'Das machst du selbst: „File“ in der Leiste des Editors exportiert das Design, auch als PDF.',
    },
  ],
  [
    anyOf(
      '(?:add|insert|draw|with|füge|ergänze|zeichne|mit) (?:\\p{L}+ ){0,2}(?:icons?|emojis?|stickers?|arrows?|hearts?|stars?|shapes?|symbole?|pfeile?|herz(?:en)?|sterne?|formen)',
    ),
    {
      en: 'I can’t add shapes or stickers. They are in the library beside the page.',
      de: 'Formen und Sticker kann ich nicht einfügen. Sie stehen in der Bibliothek neben der Seite.',
    },
  ],
  [
    /^(?:no,? )?(?:i |we )?(?:(?:really )?(?:don[’']?t|do not) like|hate) (?:it|this|that)(?: at all)?$|^(?:it|this|that)(?:[’']s| is| looks) (?:ugly|boring|awful|bad|terrible|wrong|not (?:good|nice|right))$|^start (?:over|again)$|^(?:das |es )?gefällt (?:mir|uns)(?: gar| überhaupt)? nicht$|^(?:das|es) (?:ist|sieht) (?:hässlich|langweilig|schlecht|nicht (?:gut|schön))(?: aus)?$/iu,
    {
      en: 'What is it that you don’t like: the picture, the colours, the letters or the words? Or ask for variations, and I make three others.',
      de: 'Was gefällt dir daran nicht: das Bild, die Farben, die Schrift oder die Worte? Oder sag „Varianten“, dann mache ich drei andere.',
    },
  ],
]

/**
 * The offsets stay those of the asked text. The end is reckoned from the untrimmed clause, so the
 * wish spans all of it, with whatever blanks or stops it holds: a clause of 30 characters that
 * starts at 12 gives 12 to 42. A clause that fits no row adds nothing to the result.
 */
export const beyond: Reader = ({ asked }) =>
  clausesOf(asked).flatMap(({ from, text }): Wish[] => {
    // Part of it is done by now.
    if (text.includes(closed)) return []
    // The stops at the end go first because some patterns end in $: “Help!” would miss the first
    // row with its exclamation mark. Where several rows fit, their order decides. “A longer title
    // in bold” fits the row about rewriting and the one about bold words, and is answered by the
    // first because it stands higher. A broad pattern put near the top would hide narrower ones
    // below it.
    const said = answers.find(([words]) => words.test(text.trim().replace(/[.!?]+$/, '')))?.[1]
    return said ? [{ from, to: from + text.length, done: said, failed: said }] : []
  })
