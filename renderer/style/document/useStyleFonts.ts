import { useSteadyValue } from 'basics/react'
import { useEffect } from 'react'
import type { FontFile, StyleFont } from 'renderer/bridge'
import { brandFileUrl } from 'renderer/rules'
import { styleFontFace } from './fontStacks'

/** Registers a style's typefaces in the window for as long as the caller is shown. */
export function useStyleFonts(styleId: string, fonts: readonly StyleFont[]): void {
  // A style that is loaded again brings an equal list, and then the typefaces stay.
  const faces = useSteadyValue(fonts.map(({ face, files }) => ({ face, files })))
  useEffect(() => {
    if (typeof FontFace === 'undefined') return undefined
    let isCurrent = true
    const added: FontFace[] = []
    for (const { face, files } of faces) {
      for (const file of files) {
        const source = `url(${JSON.stringify(brandFileUrl(styleId, file.file))})`
        new FontFace(styleFontFace(styleId, face), source, { style: file.style, weight: weightOf(file) })
          .load()
          .then((loaded) => {
            if (!isCurrent) return
            document.fonts.add(loaded)
            added.push(loaded)
            // Nobody else says so of a typeface that was loaded before it was added, and texts have other widths now.
            document.fonts.dispatchEvent(new FontFaceSetLoadEvent('loadingdone', { fontfaces: [loaded] }))
          })
          // Text falls back along its stack.
          .catch(() => {})
      }
    }
    return () => {
      isCurrent = false
      for (const face of added) document.fonts.delete(face)
    }
  }, [styleId, faces])
}

const weightOf = ({ range, weight }: FontFile) => range?.join(' ') ?? weight?.toString()
