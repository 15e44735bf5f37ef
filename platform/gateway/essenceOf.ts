/** What people say around a wish, in the studio's two languages. */
const around = new Set(
  [
    'please make change turn convert write put set give it this that the a an text picture image photo page whole all everything',
    'into in to on as of with be look like and',
    'bitte mach mache ändere schreib schreibe setz setze es das den der die dem text bild foto seite ganze alles in im zu als mit und hinzu',
  ]
    .join(' ')
    .split(' '),
)

/** The words of a wish that say what is wanted: "Please make it all upper case" is "upper case". */
export const essenceOf = (wish: string): string =>
  (wish.toLowerCase().match(/[\p{L}\p{N}-]+/gu) ?? []).filter((word) => !around.has(word)).join(' ')

/** A text without the words that have been understood. */
export const without = (text: string, known: readonly RegExp[]): string =>
  known.reduce((rest, words) => rest.replace(new RegExp(words, `${words.flags}g`), ' '), text)
