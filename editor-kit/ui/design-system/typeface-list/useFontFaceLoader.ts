import { useStableCallback } from 'basics/react'
import { fontWeightNumber } from 'editor-kit/module'
import { useEffect, useState } from 'react'
import type { TypefaceFont } from './typefaces'

/** Turns a font's address into one that the browser can load. */
export type ResolveFontUri = (uri: string) => string | Promise<string>

const arrived = new Set<FontFace>()
let joining: Promise<void> | undefined

/** With every font that joins it, the whole page is laid out anew. So those that arrive close together join together. */
function joinPage(face: FontFace): Promise<void> {
  arrived.add(face)
  joining ??= new Promise((resolve) => {
    setTimeout(() => {
      for (const each of arrived) document.fonts.add(each)
      arrived.clear()
      joining = undefined
      resolve()
    }, 100)
  })
  return joining
}

function leavePage(face: FontFace): void {
  arrived.delete(face)
  document.fonts.delete(face)
}

/**
 * Makes a font known to the page for as long as the part lives that needs it, and tells whether one need wait no longer: a font that
 * cannot be loaded gives way to the next of its family list.
 */
export function useFontFaceLoader(
  fontFamily: string,
  fontFileUri: string | undefined,
  fontWeight?: number,
  fontStyle?: string,
  resolveUri?: ResolveFontUri,
  enabled = true,
): boolean {
  const resolve = useStableCallback(resolveUri)
  const request = enabled && fontFileUri ? [fontFamily, fontFileUri, fontWeight, fontStyle].join('\n') : undefined
  const [loaded, setLoaded] = useState<string>()

  useEffect(() => {
    setLoaded(undefined)
    if (!request || !fontFileUri) return
    let isWanted = true
    let face: FontFace | undefined
    let address = fontFileUri
    const release = () => {
      if (face) leavePage(face)
      if (address !== fontFileUri) URL.revokeObjectURL(address)
    }
    const load = async () => {
      address = (await resolve?.(fontFileUri)) ?? fontFileUri
      if (!isWanted) return release()
      const descriptors: FontFaceDescriptors = {}
      if (fontWeight !== undefined) descriptors.weight = String(fontWeight)
      if (fontStyle !== undefined) descriptors.style = fontStyle
      face = new FontFace(fontFamily, `url(${JSON.stringify(address)})`, descriptors)
      await face.load()
      if (isWanted) await joinPage(face)
    }
    load()
      .catch(() => {})
      .then(() => {
        if (isWanted) setLoaded(request)
      })
    return () => {
      isWanted = false
      release()
    }
  }, [request, fontFamily, fontFileUri, fontWeight, fontStyle, resolve])
  return !fontFileUri || (enabled && loaded === request)
}

interface LoaderProps {
  readonly fontFamily: string
  readonly font: TypefaceFont
  readonly resolveUri?: ResolveFontUri
  readonly enabled: boolean
}

/** Loads a font and draws nothing. */
export function TypefaceFontLoader({ fontFamily, font, resolveUri, enabled }: LoaderProps) {
  useFontFaceLoader(fontFamily, font.uri, fontWeightNumber(font.weight), font.style ?? 'normal', resolveUri, enabled)
  return null
}
