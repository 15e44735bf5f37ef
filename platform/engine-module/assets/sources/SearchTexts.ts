import type { AssetDefinition } from 'editor-kit/module'
import { textIn } from './inLanguage'

/** Without capitals and accents: who looks for "cafe" finds "Café". */
export function searchable(text: string): string {
  const lower = text.toLowerCase()
  return /[^\0-\x7f]/.test(lower) ? lower.normalize('NFD').replace(/\p{M}/gu, '') : lower
}

/** What words are looked for in, by asset and language. */
export class SearchTexts {
  private readonly byLocale = new Map<string, WeakMap<AssetDefinition, string>>()

  of(asset: AssetDefinition, locale: string): string {
    let texts = this.byLocale.get(locale)
    if (!texts) {
      texts = new WeakMap()
      this.byLocale.set(locale, texts)
    }
    let text = texts.get(asset)
    if (text === undefined) {
      text = textOf(asset, locale)
      texts.set(asset, text)
    }
    return text
  }
}

function textOf({ id, label, tags }: AssetDefinition, locale: string): string {
  const words = textIn(tags, locale)?.[1] ?? []
  return searchable([textIn(label, locale)?.[1] ?? '', ...words, id].join('\n'))
}
