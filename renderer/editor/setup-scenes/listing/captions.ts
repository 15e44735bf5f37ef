import { parsedJson } from 'basics/records'
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { enums, is, record, string, type } from 'superstruct'

const locales = ['en', 'de'] as const
export type ListingLocale = (typeof locales)[number]

/** The captions of a listing in all its languages, by their keys. */
export interface ListingTexts {
  /** The one that the blocks show. */
  readonly locale: ListingLocale
  readonly values: Readonly<Record<ListingLocale, Readonly<Record<string, string>>>>
}

const textsKey = 'brisel.listing.locales'
const captionKey = 'brisel.listing.captionKey'

const captions = record(string(), string())
const listingTexts = type({ locale: enums(locales), values: type({ en: captions, de: captions }) })

type Engine = Pick<TrelvoEngine, 'block' | 'scene' | 'variable' | 'editor'>

export function listingLocales({ block, scene }: Engine): ListingTexts {
  const id = scene.get()
  return (id === null ? undefined : textsOn(block, id)) ?? { locale: 'en', values: { en: {}, de: {} } }
}

/** What can't be read is no reason to lose the design: the blocks still say the captions of the language that they show. */
function textsOn(block: Engine['block'], id: BlockId): ListingTexts | undefined {
  if (!block.hasMetadata(id, textsKey)) return undefined
  const texts = parsedJson(block.getMetadata(id, textsKey))
  if (is(texts, listingTexts)) return texts
  console.warn('[brisel] the captions of the listing could not be read')
  return undefined
}

export function saveListingLocales({ block, scene }: Engine, texts: ListingTexts): void {
  const id = scene.get()
  const text = JSON.stringify(texts)
  if (id === null || (block.hasMetadata(id, textsKey) && block.getMetadata(id, textsKey) === text)) return
  block.setMetadata(id, textsKey, text)
}

const referenceTo = (key: string) => `{{${key}}}`

/** Captions carry their key. Those of templates are a reference to it and nothing else. */
function captionKeyOf({ block }: Pick<Engine, 'block'>, text: BlockId): string | undefined {
  if (block.hasMetadata(text, captionKey)) return block.getMetadata(text, captionKey)
  return /^\{\{(listing_[^{}]*)\}\}$/.exec(block.getString(text, 'text/text'))?.[1]
}

function listingCaptions(engine: Engine): Caption[] {
  return engine.block.findByType('text').flatMap((block) => {
    const key = captionKeyOf(engine, block)
    return key ? [{ block, key }] : []
  })
}

interface Caption {
  readonly block: BlockId
  readonly key: string
}

function spokenBy({ block, variable }: Engine, { block: id, key }: Caption): string {
  const text = block.getString(id, 'text/text')
  return text === referenceTo(key) && variable.findAll().includes(key) ? variable.getString(key) : text
}

/** The texts with what the captions say now. */
function readListingCaptions(engine: Engine, { locale, values }: ListingTexts): ListingTexts {
  const current = listingCaptions(engine).map((caption) => [caption.key, spokenBy(engine, caption)] as const)
  return { locale, values: { ...values, [locale]: { ...values[locale], ...Object.fromEntries(current) } } }
}

/** A caption that was copied has its key twice. Each of them goes on by itself, with what stands on the page. */
function separateCopies(engine: Engine, { locale, values }: ListingTexts): ListingTexts {
  const next = { en: { ...values.en }, de: { ...values.de } }
  const captions = listingCaptions(engine)
  for (const [index, caption] of captions.entries()) {
    const { block, key } = caption
    const isSame = (other: Caption) => other.key === key
    if (captions.filter(isSame).length === 1) continue
    const isFirst = captions.findIndex(isSame) === index
    const own = isFirst ? key : key.replace(/^listing_[^_]*/, `listing_${crypto.randomUUID().replaceAll('-', '')}`)
    for (const of of locales) if (values[of][key] !== undefined) next[of][own] = values[of][key]
    next[locale][own] = spokenBy(engine, caption)
    engine.block.setMetadata(block, captionKey, own)
  }
  return { locale, values: next }
}

/** Lets the captions say what the texts have for their language. One that is not translated yet stays as it is. */
function writeListingCaptions(engine: Engine, { locale, values }: ListingTexts): void {
  for (const { block, key } of listingCaptions(engine)) markCaption(engine, block, key, values[locale][key])
}

/** Makes a text the caption of this key. */
export function markCaption({ block, variable }: Engine, text: BlockId, key: string, value?: string): void {
  if (!block.hasMetadata(text, captionKey)) block.setMetadata(text, captionKey, key)
  if (value !== undefined) {
    if (block.getString(text, 'text/text') !== value) block.replaceText(text, value)
    variable.setString(key, value)
  }
  block.setScopeEnabled(text, 'text/edit', true)
}

/** Whoever stores the listing finds the captions as they stand on the pages. */
export function flushListingCaptions(engine: Engine): void {
  saveListingLocales(engine, readListingCaptions(engine, listingLocales(engine)))
}

export function reapplyListingCaptions(engine: Engine): void {
  const texts = separateCopies(engine, takeTextsOfPages(engine, listingLocales(engine)))
  writeListingCaptions(engine, texts)
  saveListingLocales(engine, texts)
}

/** Pages that come from another version of the listing bring along what they say in each language. */
function takeTextsOfPages({ block, scene }: Engine, { locale, values }: ListingTexts): ListingTexts {
  const pages = scene.getPages().filter((page) => block.hasMetadata(page, textsKey))
  const brought = pages.flatMap((page) => textsOn(block, page)?.values ?? [])
  for (const page of pages) block.removeMetadata(page, textsKey)
  const merged = (of: ListingLocale) => Object.assign({}, values[of], ...brought.map((texts) => texts[of]))
  return { locale, values: { en: merged('en'), de: merged('de') } }
}

/** Lets the pages be read one by one, each with the texts of all languages. */
export async function withTextsOnPages<Result>(engine: Engine, read: () => Promise<Result>): Promise<Result> {
  const { block, scene } = engine
  const pages = scene.getPages()
  flushListingCaptions(engine)
  const texts = JSON.stringify(listingLocales(engine))
  for (const page of pages) block.setMetadata(page, textsKey, texts)
  try {
    return await read()
  } finally {
    for (const page of pages) if (block.isValid(page)) block.removeMetadata(page, textsKey)
  }
}

export function switchListingLocale(engine: Engine, locale: ListingLocale): void {
  const texts = { ...readListingCaptions(engine, separateCopies(engine, listingLocales(engine))), locale }
  writeListingCaptions(engine, texts)
  saveListingLocales(engine, texts)
  engine.editor.addUndoStep()
}
