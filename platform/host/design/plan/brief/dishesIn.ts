import { capitalised } from './phrases'

export const course =
  '(?:starters?|soup|mains?(?: courses?)?|sides?|desserts?|drinks?|vorspeisen?|suppen?|hauptg[aä]nge?|hauptspeisen?|hauptgerichte?|beilagen?|nachspeisen?|nachtisch|getränke?)'
const dish = new RegExp(`(?<!\\p{L})${course}: ?[^.,;:!?\\n]{3,60}`, 'giu')

/** Whether a line tells what is served when: "Starter: beetroot carpaccio". */
export const isDish = (line: string): boolean => new RegExp(`^${course}:`, 'iu').test(line)

/** The courses of a menu without prices. */
export function dishesIn(brief: string): readonly string[] {
  const dishes = [...brief.matchAll(dish)].map(([said]) => capitalised(said.trim()))
  return dishes.length > 1 ? dishes : []
}
