import { capitalized } from 'basics/words'
import { configForSetup, type PageSize } from 'configurations'
import { briefRules } from './briefRules'

interface FormatNamed extends PageSize {
  readonly name: string
  readonly purpose: string
}

/** "An Instagram post", "story for our sale" */
const format =
  /^(?:(?:please|make|design|create|we|i|need|want|us|me|also|with|plus|an?|the|one|our|eine?n?|als) )*((?:(?!for|of|about|on|from|to)[\p{L}-]+ ){0,2}(?:\p{L}+-)?(?:stor(?:y|ies)|posts?|banners?|headers?|covers?|thumbnails?|pins?))(?= (?:for|für|zu[mr]?|to|in|on|about|über|announc\p{L}*)(?!\p{L})|$)/iu

/** Whether these words name a format and no more. */
export const isFormat = (said: string): boolean => format.test(said)

/** The formats that a brief names in one breath: "a post, a story and a banner for the spring sale". One design is to have them all. */
export function formatsTogether(brief: string): readonly FormatNamed[] {
  const named = brief
    .split(/[,:;.\n/+&]\s*| (?:and|und|plus|as well as|sowie) /i)
    .flatMap((part) => format.exec(part.trim())?.[1] ?? [])
  const formats = named.flatMap((name): FormatNamed[] => {
    const { designType, setup, size, purpose } = briefRules.find(({ words }) => words.test(name))!
    return designType === 'image' ? [{ ...(size ?? configForSetup(setup).page), name: capitalized(name), purpose }] : []
  })
  return formats.filter(({ purpose }, index) => formats.findIndex((each) => each.purpose === purpose) === index)
}
