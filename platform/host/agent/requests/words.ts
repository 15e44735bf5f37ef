import { consistsOf } from '../../design/plan/brief/wholly'
import { isLook } from './looks'
import { isNameOfThing } from './meant'
import { fillers, listed, ornaments, things, vague, wherever } from './vocabulary'

/** "In gold letters" */
const letters = wherever(things.text, things.heading)

/** Whether words may stand on a page, or only describe them: "something catchier", "next week". */
export const isForPage = (text: string): boolean =>
  /^\p{Lu}/u.test(text) ||
  consistsOf(text, fillers) ||
  !(isNameOfThing(text) || isLook(text.replace(letters, ' ')) || text.search(vague) >= 0)

/** "The names of our sponsors", "a nice border": no words for the page, but what is said of them. */
export const isOfDesign = (said: string): boolean =>
  ownedByUs.test(said) ||
  isNameOfThing(said.replace(ofSomething, '')) ||
  [partsOfDesign, ornaments].some((words) => said.search(words) >= 0)
const ownedByUs = /^(?:(?:the )?(?:names?|list) of |our |my |unser\p{L}* |mein\p{L}* )/iu
const ofSomething = / (?:of|from|for|der|des|de[rs]|vo[nm]) .+$/iu
const partsOfDesign = wherever(
  things.heading,
  things.picture,
  things.ground,
  things.font,
  listed('pages?, slides?, charts?, version', 'seiten?, folien?, diagramme?, \\p{L}*logo'),
)
