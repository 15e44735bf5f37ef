import { useEffect } from 'react'
import { announce } from 'renderer/interface'

/** Milliseconds after which a person has written what they look for. */
const pauseInWriting = 700

/** Says what a search has come to, which others see; "" says nothing. */
export function useSpokenResult(text: string): void {
  useEffect(() => {
    if (!text) return
    const pause = setTimeout(() => announce(text), pauseInWriting)
    return () => clearTimeout(pause)
  }, [text])
}
