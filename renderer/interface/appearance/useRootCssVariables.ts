import { useLayoutEffect } from 'react'

/** Custom properties of the whole page, as long as the component is there. */
export function useRootCssVariables(variables: Readonly<Record<string, string>>): void {
  useLayoutEffect(() => {
    const { style } = document.documentElement
    for (const [name, value] of Object.entries(variables)) style.setProperty(name, value)
    return () => {
      for (const name of Object.keys(variables)) style.removeProperty(name)
    }
    // By content, since callers build the map anew on each render.
  }, [JSON.stringify(variables)])
}
