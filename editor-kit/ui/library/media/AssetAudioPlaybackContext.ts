import { createContext, useContext } from 'react'

/** The preview that plays in a library: at most one. */
interface AssetAudioPlayback {
  readonly currentPlayingElement: HTMLAudioElement | null
  setCurrentPlayingElement(element: HTMLAudioElement | null): void
}

export const AssetAudioPlaybackContext = createContext<AssetAudioPlayback>({
  currentPlayingElement: null,
  setCurrentPlayingElement() {},
})

/** Lets another preview play in place of the one that does. */
export function useAudioTurn(): (element: HTMLAudioElement) => void {
  const { currentPlayingElement, setCurrentPlayingElement } = useContext(AssetAudioPlaybackContext)
  return (element) => {
    if (currentPlayingElement !== element) currentPlayingElement?.pause()
    setCurrentPlayingElement(element)
  }
}
