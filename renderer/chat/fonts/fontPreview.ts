import { fontService } from 'renderer/rules'

/** Gives the name of a registered face that draws `text` in the family, or nothing. Never fails. */
export type FontPreview = (family: string, weight?: number, italic?: boolean, text?: string) => Promise<string | null>

export interface FontFaceRecord {
  readonly name: string
  readonly url: string
  readonly weight: number
  readonly italic: boolean
}

interface FontPreviewServices {
  /** The text behind an address; nothing when the answer is no success. */
  readonly fetchText: (url: string) => Promise<string | null>
  /** Settles once the face is loaded and can be used. */
  readonly registerFace: (face: FontFaceRecord) => Promise<void>
}

const mostAtOnce = 4

/** Loads the few letters of each preview once a window, a few previews at a time. */
export function fontPreviewLoader(services: FontPreviewServices | null = documentFonts()): FontPreview {
  const previews = new Map<string, Promise<string | null>>()
  const waiting: (() => void)[] = []
  let loading = 0

  const inTurn = async <Value>(load: () => Promise<Value>): Promise<Value> => {
    if (loading === mostAtOnce) await new Promise<void>((resolve) => waiting.push(resolve))
    else loading++
    try {
      return await load()
    } finally {
      // The place passes on to whoever has waited longest, so that nobody can slip in between.
      const next = waiting.shift()
      if (next) next()
      else loading--
    }
  }

  return (family, weight = 400, italic = false, text = family) => {
    if (!services) return Promise.resolve(null)
    const name = `ik-preview ${family} ${weight}${italic ? ' italic' : ''}`
    const key = `${name}|${text}`
    const known = previews.get(key)
    if (known) return known

    // The number keeps faces apart that hold other letters of the same family.
    const faceName = `${name} ${previews.size + 1}`
    const load = async () => {
      const url = fontFileIn(await services.fetchText(styleSheetUrl(family, weight, italic, text)))
      if (!url) return null
      await services.registerFace({ name: faceName, url, weight, italic })
      return faceName
    }
    const preview = inTurn(load).catch(() => null)
    previews.set(key, preview)
    return preview
  }
}

function styleSheetUrl(family: string, weight: number, italic: boolean, text: string): string {
  const name = encodeURIComponent(family.trim()).replace(/(?:%20|%09|%0A|%0D)+/g, '+')
  return `${fontService.styleSheets}?family=${name}:ital,wght@${italic ? 1 : 0},${weight}&text=${encodeURIComponent(text)}`
}

/** The first address of a style sheet that lies on the service's own file host. */
function fontFileIn(styleSheet: string | null): string | undefined {
  const references = styleSheet?.matchAll(/url\(\s*(['"]?)(.*?)\1\s*\)/g) ?? []
  return [...references].map(([, , address = '']) => address).find(isFontFile)
}

function isFontFile(address: string): boolean {
  const url = URL.parse(address)
  return url?.protocol === 'https:' && url.host === fontService.fileHost
}

/** The web view's own fonts; nothing where it can't fetch or register any. */
function documentFonts(): FontPreviewServices | null {
  if (typeof fetch === 'undefined' || typeof FontFace === 'undefined' || typeof document === 'undefined') return null
  return {
    fetchText: async (url) => {
      const response = await fetch(url)
      return response.ok ? response.text() : null
    },
    registerFace: async ({ name, url, weight, italic }) => {
      const face = new FontFace(name, `url(${JSON.stringify(url)})`, {
        weight: String(weight),
        style: italic ? 'italic' : 'normal',
      })
      document.fonts.add(await face.load())
    },
  }
}

/** The one loader of the window. */
export const fontPreview = fontPreviewLoader()
