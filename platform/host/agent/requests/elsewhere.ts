/*
 * Recognises requests that the agent turns down and answers them with a fixed text in English and
 * German that says what to do instead. The patterns stand in a table that is tried from top to
 * bottom, and `elsewhere` turns the first match into an edit that holds nothing but that text, so
 * neither plan nor scene changes. The last row, for plain displeasure, is anchored at both ends:
 * "start over" gets its question about what is wrong, while "start over with a blue background"
 * doesn't match it.
 */
import { anyOf } from '../../design/plan/brief/briefText'
import type { Translated } from '../../design/plan/DesignPlan'
import type { Reader } from './Edit'

/** What people ask for that the agent can't do, and where they find it instead. */
const answers: readonly (readonly [words: RegExp, said: Translated<string>])[] = [
  [
    anyOf(
      'translat\\p{L}*|übersetz\\p{L}*|(?:in|into|to|auf|ins) (?:english|german|french|spanish|italian|turkish|polish|dutch|englisch|deutsch|französisch|spanisch|italienisch|türkisch|polnisch|niederländisch)',
    ),
    {
      en: 'I can’t translate. Send me the texts in that language, and I put them in.',
      de: 'Übersetzen kann ich nicht. Schick mir die Texte in dieser Sprache, und ich setze sie ein.',
    },
  ],
  [
    anyOf('qr[ -]?codes?'),
    {
      en: 'I can’t make QR codes. If you have one as a picture, drop it onto the page.',
      de: 'QR-Codes kann ich nicht machen. Wenn du einen als Bild hast, zieh ihn auf die Seite.',
    },
  ],
  [
    anyOf(
      '(?:print|order|send|e-?mail|post|publish|share|upload|bring|export|download|save|druck\\p{L}*|bestell\\p{L}*|schick\\p{L}*|verschick\\p{L}*|veröffentlich\\p{L}*|exportier\\p{L}*|speicher\\p{L}*) (?:\\p{L}+ |\\d+ ){0,4}(?:it|this|these|them|those|pdf|png|jpe?g|file|copies|team|list|everyone|es|das|datei|stück|exemplare)|\\d+ (?:copies|stück|exemplare)|go viral|viral gehen',
    ),
    {
      en: 'I only work on the design: File in the editor’s bar exports it, as a PDF for printing too.',
      de: 'Ich arbeite nur am Design: „File“ in der Leiste des Editors exportiert es, auch als PDF für den Druck.',
    },
  ],
  [
    anyOf(
      '(?:move|put|place|shift|bring) .{0,60}(?:behind|in front|under|top|bottom|left|right|corner|up|down|middle|higher|lower|above|below|sleeve)|(?:verschieb\\p{L}*|setz\\p{L}*|rück\\p{L}*|stell\\p{L}*) .{0,60}(?:oben|unten|links|rechts|ecke|mitte|höher|tiefer|vorne?|hinten)|nebeneinander|side by side',
    ),
    {
      en: 'I can’t move things on the page. Drag them to their place, and they stay there whatever else I change.',
      de: 'Verschieben kann ich auf der Seite nichts. Zieh es an seinen Platz, dann bleibt es dort, was ich auch sonst ändere.',
    },
  ],
  [
    anyOf('bold|italics?|underlined?|fett|kursiv|unterstrichen'),
    {
      en: 'I can’t set single words bold, italic or underlined. Select them on the page, and you find it in the bar above.',
      de: 'Fett, kursiv oder unterstrichen kann ich nicht setzen. Wähl die Worte auf der Seite aus, dann steht es in der Leiste darüber.',
    },
  ],
  [
    anyOf(
      '(?:real|actual|echte[ns]?|her|his|my|our|the|ein|das|mein|unser) (?:photos?|pictures?|fotos?|bild(?:er)?)(?: (?:in|on it|rein|darauf))?|crop(?:ped)?|(?:zu|be)schneiden?',
    ),
    {
      en: 'Send me the photo, and it takes the picture’s place. To crop it, select it in the editor.',
      de: 'Schick mir das Foto, und es kommt an die Stelle des Bildes. Zuschneiden kannst du es im Editor.',
    },
  ],
  [
    /^(?:(?:i |we )?(?:(?:really )?(?:don[’']?t|do not) like|hate) (?:it|this|that)(?: at all)?|not sure about (?:it|this|that)|(?:it|this|that)(?:[’']s| is| looks) (?:ugly|boring|awful|bad|terrible|wrong|not (?:good|nice|right))|(?:make it |mach (?:es )?)?(?:nicer|prettier|better|schöner|besser)|start (?:over|again)|(?:das |es )?gefällt (?:mir|uns)(?: gar| überhaupt)? nicht|(?:das|es) (?:ist|sieht) (?:hässlich|langweilig|schlecht|nicht (?:gut|schön))(?: aus)?)$/iu,
    {
      en: 'What is it that you don’t like: the picture, the colours, the letters or the words? Or ask for variations, and I make three others.',
      de: 'Was gefällt dir daran nicht: das Bild, die Farben, die Schrift oder die Worte? Oder sag „Varianten“, dann mache ich drei andere.',
    },
  ],
]

/**
 * Takes the request as a plain string and tests it as it comes, so politeness or a full stop
 * around "not sure about it" would keep the anchored last pattern from matching.
 */
export const elsewhere: Reader = (asked) => {
  // The order of the rows decides where several fit: "put the photo in the corner" is answered as
  // moving, because that row stands before the one about photos. A pattern added to the table must
  // not have the g flag, since `test` would then go on from its `lastIndex` and could miss a match
  // in the next request.
  const said = answers.find(([words]) => words.test(asked))?.[1]
  // Without a match the result is undefined and not an edit with an empty answer, the same way the
  // readers for films and looks pass on what isn't theirs.
  return said && { said }
}
