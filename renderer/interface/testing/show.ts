import type { ReactNode } from 'react'
import { flushSync } from 'react-dom'
import { createRoot, type Root } from 'react-dom/client'
import { afterEach } from 'vitest'

const shown: { readonly root: Root; readonly host: HTMLElement }[] = []

afterEach(() => {
  for (const { root, host } of shown.splice(0)) {
    flushSync(() => root.unmount())
    host.remove()
  }
})

/** Draws an interface within the window's root element, until the test ends. Answers how to draw it again, changed. */
export function show(content: ReactNode): (content: ReactNode) => void {
  const host = document.body.appendChild(document.createElement('div'))
  host.className = 'app'
  const root = createRoot(host)
  shown.push({ root, host })
  const draw = (next: ReactNode) => flushSync(() => root.render(next))
  draw(content)
  return draw
}
