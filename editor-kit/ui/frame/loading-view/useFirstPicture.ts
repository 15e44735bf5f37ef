import type { TrelvoEngine } from 'editor-kit/engine'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { useEffect, useState } from 'react'

const drawn = new WeakSet<TrelvoEngine>()

/** Whether the design has been drawn. What one needs only then waits for it, each part in a turn of its own. */
export function useFirstPicture(): boolean {
  const { engine } = useEngineFacade()
  const [isThere, setThere] = useState(() => drawn.has(engine))
  useEffect(() => {
    if (isThere) return undefined
    let turn: ReturnType<typeof setTimeout> | undefined
    const stop = engine.addPostUpdateCallback(() => {
      if (!engine._isDrawing) return
      stop()
      turn = setTimeout(() => {
        drawn.add(engine)
        setThere(true)
      })
    })
    return () => {
      stop()
      clearTimeout(turn)
    }
  }, [engine, isThere])
  return isThere
}
