/*
 * Carries out what a person decides about a typeface that a style lacks: search for it, upload it,
 * take an installed one or let an open one stand in. `decideFont` sends each request to its
 * action, which puts files into the style's folder where needed and returns a document; the one
 * passed in is never changed. Most actions end in `withFont`, which updates the font and the
 * request for it together. Requests are recognised by identity, so they have to come from the
 * document that is being changed.
 */
import { readFile } from 'node:fs/promises'
import { basename } from 'node:path'
import type {
  FontFile,
  FontRequest,
  StyleDocument,
  StyleFont,
  StyleFontRequest,
  StyleFontResult,
} from 'renderer/bridge'
import { distinctAscending, fileWeights, statedWeight, uniqueId } from 'renderer/style/document'
import { Refusal } from '../../Refusal'
import { found } from '../refusals'
import type { StyleFolder } from '../StyleFolder'
import { catalogueFont, isInstalled } from './fontCatalogue'
import { type ReadFont, readFonts } from './fontFacts'
import { isSameFamily } from './fontNames'

// What the person decides about fonts that a style names and doesn't have. `fonts` and `missingFonts` stay in step.

interface FontPlace {
  readonly path: string
  readonly name: string
}

interface FontSources {
  readonly folder: StyleFolder
  /** Files that the person chose or dropped. */
  readonly files: readonly FontPlace[]
  /** Fonts lying about on this computer. */
  readonly lyingAbout: readonly string[]
}

/** Shown by files that the person has given, whatever stood in before. */
const ownFiles = { source: 'user', missing: false, local: undefined, localDesigns: false } as const

/**
 * One file that can't be read makes the whole call fail. The result is flattened because a
 * collection gives several fonts.
 */
const readFiles = async (files: readonly FontPlace[]): Promise<readonly ReadFont[]> =>
  (await Promise.all(files.map(async ({ path, name }) => readFonts(name, await readFile(path))))).flat()

export async function searchComputer(family: string, lyingAbout: readonly string[]): Promise<StyleFontResult> {
  if (isInstalled(family)) return { result: 'installed', family }
  const files = await filesOfFamily(family, lyingAbout)
  const [first] = files
  return first ? { result: 'file', file: first.name, count: files.length, folder: 'your files' } : { result: 'none' }
}

async function filesOfFamily(family: string, paths: readonly string[]): Promise<readonly FontPlace[]> {
  const found = await Promise.all(
    paths.map(async (path) => {
      const file = { path, name: basename(path) }
      // Files are read one by one here, so that a damaged one is passed over and doesn't end the
      // search.
      const fonts = await readFiles([file]).catch(() => [])
      return fonts.some((font) => isSameFamily(font.family, family)) ? file : []
    }),
  )
  return found.flat()
}

export async function decideFont(
  document: StyleDocument,
  request: StyleFontRequest,
  sources: FontSources,
): Promise<StyleDocument> {
  const { folder } = sources
  // Dropping and matching come before the lookup because they may concern several families, or
  // ones that nobody asked for.
  if (request.action === 'drop') return dropped(document, folder, await readFiles(sources.files))
  if (request.action === 'match') return matched(document, folder, request)
  const asked = found(document.missingFonts, ({ family }) => family === request.family, 'typeface')
  switch (request.action) {
    case 'search':
      return document
    case 'upload':
      return sources.files.length ? uploaded(document, folder, asked, await readFiles(sources.files)) : document
    case 'addFound': {
      // Searched anew, as the files may have gone since the person was told of them.
      const files = await filesOfFamily(asked.family, sources.lyingAbout)
      if (!files.length) throw new Refusal(`${asked.family} is no longer among your files.`)
      return uploaded(document, folder, asked, await readFiles(files))
    }
    case 'download': {
      // Nobody sells fonts to a stand-in: what comes is an open typeface in the place of the other.
      const { files } = await catalogueFont(folder, '', asked.match ?? 'DM Sans')
      // Marked as the person's own files, so a later upload adds to them and doesn't replace them.
      return withFont(document, asked, { files, ...ownFiles }, { state: 'uploaded' })
    }
    case 'useInstalled': {
      if (!isInstalled(asked.family)) throw new Refusal(`${asked.family} is not installed on this computer.`)
      const { files } = await catalogueFont(folder, '', asked.family)
      // With `system` as its source, these files give way as soon as the person uploads some.
      const font = { files, source: 'system' as const, missing: false, local: asked.family, localDesigns: true }
      return withFont(document, asked, font, { state: 'installed', designs: true })
    }
    case 'useUpload': {
      const { upload } = asked
      if (!upload) throw new Refusal(`No other font was uploaded for ${asked.family}.`)
      const file = `fonts/${upload.file}`
      const fonts = await readFonts(upload.file, await folder.read(file))
      const files = fonts.map(({ weight, style, range }) => ({ file, weight, style, range }))
      // The font is found by the family asked for and then takes the uploaded one's name. Its
      // `face` stays, so text styles that refer to it need no change.
      const changed = withFont(document, asked, { family: upload.family, files, ...ownFiles }, {})
      return { ...changed, missingFonts: changed.missingFonts.filter(({ family }) => family !== asked.family) }
    }
    case 'removeUpload':
      // Only the offer is forgotten; the file stays in the folder.
      return withRequest(document, asked, { upload: undefined })
  }
}

/**
 * A changed request is a new object, so the old one can't be used for a second change.
 */
const withRequest = (document: StyleDocument, asked: FontRequest, change: Partial<FontRequest>): StyleDocument => ({
  ...document,
  missingFonts: document.missingFonts.map((request) => (request === asked ? { ...request, ...change } : request)),
})

/** The font of a family that was asked for, made when the style had none yet. */
function withFont(
  document: StyleDocument,
  asked: FontRequest,
  font: Partial<StyleFont>,
  change: Partial<FontRequest>,
): StyleDocument {
  const changed = withRequest(document, asked, change)
  const old = document.fonts.find(({ family }) => isSameFamily(family, asked.family))
  const fonts = old
    ? document.fonts.map((each) => (each === old ? { ...old, ...font } : each))
    : [...document.fonts, newFont(document, asked.family, font)]
  return { ...changed, fonts }
}

/**
 * "Proxima Nova" becomes "proxima-nova". The faces already in use are passed along so that the new
 * one differs from them.
 */
export const faceId = (document: StyleDocument, family: string) =>
  uniqueId(
    document.fonts.map(({ face }) => face),
    family.toLowerCase().replace(/[^\p{L}\p{N}]+/gu, '-') || 'typeface',
  )

/**
 * `font` is spread last and may replace any default, even the family.
 */
const newFont = (document: StyleDocument, family: string, font: Partial<StyleFont>): StyleFont => ({
  face: faceId(document, family),
  family,
  files: [],
  missing: false,
  localDesigns: false,
  ...font,
})

async function adopted(folder: StyleFolder, fonts: readonly ReadFont[]): Promise<readonly FontFile[]> {
  const files: FontFile[] = []
  for (const { name, content, weight, style, range } of fonts)
    files.push({ file: await folder.add('fonts', name, content), weight, style, range })
  return files
}

async function uploaded(
  document: StyleDocument,
  folder: StyleFolder,
  asked: FontRequest,
  fonts: readonly ReadFont[],
): Promise<StyleDocument> {
  const meant = fonts.filter(({ family }) => isSameFamily(family, asked.family))
  const [other] = fonts
  // None of the fonts is of the family asked for. The first is kept and noted on the request, and
  // the style's fonts stay as they are until `useUpload` accepts it.
  if (!meant.length && other) {
    const file = await folder.add('fonts', other.name, other.content)
    return withRequest(document, asked, { upload: { file: basename(file), family: other.family } })
  }
  const old = document.fonts.find(({ family }) => isSameFamily(family, asked.family))
  // Earlier uploads are added to, while files from any other source only stood in and are dropped
  // from the font.
  const known = old?.source === 'user' ? old.files : []
  const files = [...known, ...(await adopted(folder, meant))]
  const have = distinctAscending(files.flatMap(fileWeights))
  const wanted = document.textStyles.filter(({ font }) => font === old?.face).map(statedWeight)
  // If text styles use 400 and 700, the request still lacked 900 and the files have 400, then 700
  // and 900 are missing. The state becomes `uploaded` all the same, and `weights` tells what to
  // ask for next.
  const missing = distinctAscending([...wanted, ...(asked.weights?.missing ?? [])]).filter(
    (weight) => !have.includes(weight),
  )
  return withFont(
    document,
    asked,
    { files, ...ownFiles },
    { state: 'uploaded', upload: undefined, weights: missing.length ? { missing, have } : undefined },
  )
}

/** Each file goes to the family that it names; one that the style doesn't know yet is a typeface more. */
async function dropped(
  document: StyleDocument,
  folder: StyleFolder,
  fonts: readonly ReadFont[],
): Promise<StyleDocument> {
  // Each round builds on the last. Of two spellings such as "ProximaNova" and "Proxima Nova", the
  // second thus finds the font that the first has added.
  let result = document
  for (const family of new Set(fonts.map((font) => font.family))) {
    const files = fonts.filter((font) => font.family === family)
    const asked = result.missingFonts.find((request) => isSameFamily(request.family, family))
    if (asked) result = await uploaded(result, folder, asked, files)
    else {
      const added = await adopted(folder, files)
      const old = result.fonts.find((font) => isSameFamily(font.family, family))
      const next = old
        ? result.fonts.map((font) => (font === old ? { ...old, files: [...old.files, ...added] } : font))
        : [...result.fonts, newFont(result, family, { files: added, source: 'user' })]
      result = { ...result, fonts: next }
    }
  }
  return result
}

async function matched(
  document: StyleDocument,
  folder: StyleFolder,
  { family, use }: { readonly family: string | null; readonly use: boolean },
): Promise<StyleDocument> {
  // Without a family, requests already settled by an upload or an installed font are left alone;
  // one that is named is matched in any state.
  const isMeant = (request: FontRequest) =>
    family === null ? request.state === 'missing' || request.state === 'match' : request.family === family
  let result = document
  // Going through the original list is fine: each round replaces only its own request, so the
  // later ones are still the same objects in `result`.
  for (const request of document.missingFonts.filter(isMeant)) {
    const { match } = request
    if (!match) continue
    const { files } = await catalogueFont(folder, '', match)
    // The font counts as missing even while the match stands in. When the match isn't used,
    // `files` is emptied, but `match` still holds the files.
    const font = { files: use ? files : [], missing: true, match: { family: match, use, files } }
    result = withFont(result, request, font, { state: use ? 'match' : 'missing' })
  }
  return result
}
