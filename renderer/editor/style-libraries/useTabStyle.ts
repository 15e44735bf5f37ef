/*
 * Reads a tab's style over the bridge, maps it to libraries and keeps the result as state. A tab
 * without a style, an answer without a canvas and a failed read all end in null.
 */
import { useEffect, useState } from 'react'
import { invoke, keepUnchanged } from 'renderer/bridge'
import type { TabStyleRef } from '../surface/EditorSurfaceProps'
import { mapStyleToLibraries, styleFileUrlOf } from './assets/mapStyleToLibraries'
import type { StyleLibraries } from './assets/StyleLibraries'

/** What the style of a tab brings into its editor. It stays the same object while that is the same. */
export function useTabStyle(style: TabStyleRef | null | undefined): StyleLibraries | null {
  const { id, name, version } = style ?? {}
  const [libraries, setLibraries] = useState<StyleLibraries | null>(null)
  useEffect(() => {
    let isWanted = true
    const show = (next: StyleLibraries | null) => {
      // An answer can arrive after the style has changed or the component has gone, and must not
      // replace the newer one.
      if (isWanted) setLibraries((old) => keepUnchanged(old, next))
    }
    // An empty name is let through, a missing one is not.
    if (!id || name === undefined) show(null)
    else
      readLibraries(id, name).then(show, (error) => {
        console.warn("[brisel] the tab's style could not be read", error)
        show(null)
      })
    return () => {
      // Runs before the next effect, which also starts when just `version` changes, so the style
      // is read again.
      isWanted = false
    }
  }, [id, name, version])
  return libraries
}

async function readLibraries(id: string, name: string): Promise<StyleLibraries | null> {
  const answer = await invoke('brandOpen', { id })
  return answer?.canvas
    ? mapStyleToLibraries({ id, name }, answer.canvas, styleFileUrlOf(id), answer.systemFonts)
    : null
}
