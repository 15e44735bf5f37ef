import type { AssetDefinition, ResultAsset } from 'editor-kit/module'

/** The wanted language, else English, else whatever comes first. */
export function localeOf(texts: Readonly<Record<string, unknown>> | undefined, wanted: string): string | undefined {
  if (!texts) return undefined
  const [short = wanted] = wanted.split('-')
  return [wanted, short, 'en'].find((locale) => Object.hasOwn(texts, locale)) ?? Object.keys(texts)[0]
}

/** An asset with its label and tags in one language. */
export function inLanguage({ label, tags, ...asset }: AssetDefinition, wanted: string): ResultAsset {
  const locale = localeOf(label, wanted) ?? localeOf(tags, wanted)
  const labelLocale = localeOf(label, wanted)
  const tagLocale = localeOf(tags, wanted)
  return {
    ...asset,
    ...(labelLocale !== undefined && { label: label![labelLocale]! }),
    ...(tagLocale !== undefined && { tags: tags![tagLocale]! }),
    ...(locale !== undefined && { locale }),
  }
}
