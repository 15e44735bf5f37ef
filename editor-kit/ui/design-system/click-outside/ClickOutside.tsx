import { useStableCallback } from 'basics/react'
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react'
import { ClickOutsideEvent } from './ClickOutsideEvent'

type Handler = (event: ClickOutsideEvent) => void
/** Takes a handler, and answers how to remove it. */
type Register = (handler: Handler) => () => void

const ClickOutsideContext = createContext<Register>(() => {
  console.warn(
    'Adding ClickOutside handler to dummy context value. Did you forget to install the ClickOutsideManager at the top of your app?',
  )
  return () => {}
})
ClickOutsideContext.displayName = 'ClickOutsideContext'

function useHandlers() {
  const [handlers] = useState(() => new Set<Handler>())
  const [register] = useState(() => (handler: Handler) => {
    handlers.add(handler)
    return () => void handlers.delete(handler)
  })
  return { handlers, register }
}

/** Stands once around an editor, and tells the layers inside of every press on the page. */
export function ClickOutsideManager({ children }: { readonly children?: ReactNode }) {
  const { handlers, register } = useHandlers()
  useEffect(() => {
    const tell = (press: Event) => {
      const target = press.composedPath()[0]
      if (!(target instanceof Node)) return
      for (const handler of [...handlers]) handler(new ClickOutsideEvent(target))
    }
    const presses = ['mousedown', 'touchstart']
    for (const type of presses) window.addEventListener(type, tell, { passive: true })
    return () => {
      for (const type of presses) window.removeEventListener(type, tell)
    }
  }, [handlers])
  return <ClickOutsideContext value={register}>{children}</ClickOutsideContext>
}

interface ClickOutsideProps {
  /** Hears of every press that no layer inside this one has claimed, whether it lies outside or not. */
  readonly onClickOutside: (event: ClickOutsideEvent) => void
  readonly children?: ReactNode
}

/** A layer that may close when the person presses elsewhere. Layers opened from inside it are asked first. */
export function ClickOutside({ onClickOutside, children }: ClickOutsideProps) {
  const registerAround = useContext(ClickOutsideContext)
  const { handlers, register } = useHandlers()
  const handle = useStableCallback((event: ClickOutsideEvent) => {
    const clones = [...handlers].map((handler) => {
      const clone = event.clone()
      handler(clone)
      return clone
    })
    if (clones.length > 0 && clones.every((clone) => clone.propagationStopped)) event.stopPropagation()
    else onClickOutside(event)
  })
  useEffect(() => registerAround(handle), [registerAround, handle])
  return <ClickOutsideContext value={register}>{children}</ClickOutsideContext>
}
