import { useLayoutEffect } from 'react'

/**
 * Custom properties of the whole page, as long as the component is there. Everything takes a new theme's colours at once: what
 * fades from one colour to another under the pointer would otherwise lag behind, unreadable on the way.
 */
export function useRootCssVariables(variables: Readonly<Record<string, string>>): void {
  useLayoutEffect(() => {
    const { style, classList } = document.documentElement
    classList.add('changes-theme')
    for (const [name, value] of Object.entries(variables)) style.setProperty(name, value)
    // The first frame is drawn in the new colours, the second one may fade again.
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => classList.remove('changes-theme'))
    })
    return () => {
      cancelAnimationFrame(frame)
      classList.remove('changes-theme')
      for (const name of Object.keys(variables)) style.removeProperty(name)
    }
    // By content, since callers build the map anew on each render.
  }, [JSON.stringify(variables)])
}
