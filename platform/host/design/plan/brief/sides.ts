/** What is said of one side of a card or a shirt: "on the back: …", "inside it says …", "vorne „…“". */

const sides = [
  ['front', 'outside', 'vorne?', 'vorderseite', 'außen'],
  ['back', 'inside', 'hinten', 'rückseite', 'innen'],
].map((words) => words.join('|'))
const lead = '(?:the )?(?:text )?(?:on )?(?:the )?'
const any = `${lead}(?:${sides.join('|')})`
const starts = sides.map((words) => new RegExp(`^(?:and |und )?${lead}(?:${words})(?!\\p{L})`, 'iu'))

/** Whether a text begins with the front, 0, or the back, 1. */
export function sideIn(text: string): 0 | 1 | undefined {
  const side = starts.findIndex((start) => start.test(text))
  return side === 0 || side === 1 ? side : undefined
}

/** The words that lead to what a side says. */
export const sideLead = new RegExp(
  `^(?:and |und )?${any}(?: (?:it )?says:? | steht:? |(?: drauf| darauf| on it)? (?=[“"„]))`,
  'iu',
)

/** The blank before them, where one side follows the other without any stop. */
export const sideStart = new RegExp(
  `(?<!^|text|on|the) (?=${any} (?:(?:it )?says |steht |(?=[“"„])|(?:die|der|das) ))`,
  'giu',
)
