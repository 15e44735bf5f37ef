/*
 * Puts the things a person named at the start of a sentence in English and German, with article
 * and verb in the right number. The callers add the rest, such as “larger now”. At least one word
 * is needed, as the first decides the number.
 */
import { anyOf } from '../../design/plan/brief/briefText'
import type { Translated } from '../../design/plan/DesignPlan'

/**
 * Matched at the end of the word, since the last part of a German compound sets its gender:
 * “Titelbild” is “das”, not “der” as “Titel” would be.
 */
const germanArticles: readonly (readonly [article: string, words: RegExp])[] = [
  [
    'die',
    /(?:schrift|sonne|linie|nummer|zahl|seite|folie|karte|zeile|headline|headlines|angabe|farbe|visitenkarte)$/iu,
  ],
  ['das', /(?:bild|foto|photo|motiv|logo|datum)$/iu],
  ['der', /(?:titel|text|name|punkt|kreis|strich|grund)$/iu],
]
const manyInGerman = anyOf(
  'überschriften|schriften|texte|wörter|worte|buchstaben|bilder|fotos|motive|kreise|punkte|linien|striche|nummern|zahlen|angaben|seiten|folien|karten|hintergründe|logos',
)

/** What a person named, as the beginning of a sentence about it: "The headline is", "Die Überschrift ist". */
export function subjectOf(...words: readonly string[]): Translated<string> {
  // A single word is plural in English if it ends in one “s”: “titles are”, but “address is”.
  const isMany = words.length > 1 || /[^s]s$/i.test(words[0])
  const isManyInGerman = words.length > 1 || manyInGerman.test(words[0])
  const names = words.map((word) => {
    const name = word.charAt(0).toUpperCase() + word.slice(1)
    const article = germanArticles.find(([, nouns]) => nouns.test(word))?.[0]
    if (manyInGerman.test(word)) return `die ${name}`
    // Without a known article the word is quoted as it was typed, rather than given a wrong one.
    return article ? `${article} ${name}` : `„${word}“`
  })
  const german = names.join(' und ')
  // “headline” and “picture” become “The headline and the picture are”. In German, only the first
  // article is capitalised: “Die Überschrift und das Bild sind”.
  return {
    en: `The ${words.map((word) => word.toLowerCase()).join(' and the ')} ${isMany ? 'are' : 'is'}`,
    de: `${german.charAt(0).toUpperCase()}${german.slice(1)} ${isManyInGerman ? 'sind' : 'ist'}`,
  }
}
