import { useSteadyValue } from 'basics/react'
import { useLayoutEffect } from 'react'

/**
 * Custom properties of the whole page, as long as the component is there. Everything takes a new theme's colours at once: what
 * fades from one colour to another under the pointer would otherwise lag behind, unreadable on the way.
 */
export function useRootCssVariables(variables: Readonly<Record<string, string>>): void {
  const steady = useSteadyValue(variables)
  useLayoutEffect(() => {
    const { style, classList } = document.documentElement
    classList.add('changes-theme')
    for (const [name, value] of Object.entries(steady)) style.setProperty(name, value)
    // The first frame is drawn in the new colours, the second one may fade again.
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => classList.remove('changes-theme'))
    })
    return () => {
      cancelAnimationFrame(frame)
      classList.remove('changes-theme')
      for (const name of Object.keys(steady)) style.removeProperty(name)
    }
  }, [steady])
}
