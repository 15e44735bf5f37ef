import { textBefore } from 'basics/words'
import type { AssetDefinition, ResultAsset } from 'editor-kit/module'

/** What there is in the wanted language, else in English, else whatever comes first. */
export function textIn<Text>(
  texts: Readonly<Record<string, Text>> | undefined,
  wanted: string,
): readonly [locale: string, text: Text] | undefined {
  const known = Object.entries(texts ?? {})
  const inLocale = (locale: string) => known.find(([name]) => name === locale)
  return inLocale(wanted) ?? inLocale(textBefore(wanted, '-')) ?? inLocale('en') ?? known[0]
}

/** An asset with its label and tags in one language. */
export function inLanguage({ label, tags, ...asset }: AssetDefinition, wanted: string): ResultAsset {
  const [ownLabel, ownTags] = [textIn(label, wanted), textIn(tags, wanted)]
  const [locale] = ownLabel ?? ownTags ?? []
  return {
    ...asset,
    ...(ownLabel && { label: ownLabel[1] }),
    ...(ownTags && { tags: ownTags[1] }),
    ...(locale !== undefined && { locale }),
  }
}
