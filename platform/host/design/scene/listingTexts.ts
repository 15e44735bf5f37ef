import { randomUUID } from 'node:crypto'
import type { Block, Blocks } from 'platform/engine-module/scene-form'
import type { Language, Translated } from '../plan/DesignPlan'

/** What a store listing says in each language, by the keys of its captions. The captions show one of the languages. */
interface ListingTexts {
  readonly locale: Language
  readonly values: Translated<Readonly<Record<string, string>>>
}

export const textsField = 'brisel.listing.locales'
const keyField = 'brisel.listing.captionKey'

function textsOf({ values }: Block, language: Language): ListingTexts {
  try {
    return JSON.parse(values.metadata[textsField] ?? '')
  } catch {
    return { locale: language, values: { en: {}, de: {} } }
  }
}

/** A key for a caption, which the person's edits and translations go by. */
export const captionKey = (name: string) => ({ [keyField]: `listing_${randomUUID().replaceAll('-', '')}_${name}` })

/** Lets a text say this in each language. A language that isn't given keeps what it has. */
export function writeCaption(
  blocks: Blocks,
  scene: Block,
  text: Block,
  caption: Partial<Translated<string>>,
  language: Language,
): void {
  const { locale, values } = textsOf(scene, language)
  const key = text.values.metadata[keyField]
  const next = (of: Language) =>
    key === undefined || caption[of] === undefined ? values[of] : { ...values[of], [key]: caption[of] }
  const texts: ListingTexts = { locale, values: { en: next('en'), de: next('de') } }
  blocks.write(scene, 'metadata', { ...scene.values.metadata, [textsField]: JSON.stringify(texts) })
  const shown = caption[locale]
  if (shown !== undefined) blocks.write(text, 'text/text', shown)
}

/** What a caption of a listing says in a language; nothing for other texts. */
export function captionIn(scene: Block, text: Block, language: Language): string | undefined {
  const key = text.values.metadata[keyField]
  return key === undefined ? undefined : textsOf(scene, language).values[language][key]
}

export const shownLanguage = (scene: Block, language: Language): Language => textsOf(scene, language).locale
