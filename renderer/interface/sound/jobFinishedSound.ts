import { messageOf } from 'basics/words'
import { useEffect } from 'react'
import { hostEvents } from 'renderer/bridge'

const file = './sounds/job-finished.wav'
const volume = 0.6

type Player = Pick<HTMLAudioElement, 'paused' | 'ended' | 'currentTime' | 'volume' | 'play'>

/** Gives what plays the sound. A job that ends while it sounds adds nothing; a sound that can't play warns once. */
export function createJobFinishedSound(
  createPlayer: () => Player = () => new Audio(file),
  warn: (message: string, reason: string) => void = console.warn,
): () => void {
  let player: Player | undefined
  let warned = false

  const play = async () => {
    if (!player) {
      player = createPlayer()
      player.volume = volume
    }
    if (!player.paused && !player.ended) return
    player.currentTime = 0
    await player.play()
  }

  return () => {
    play().catch((error) => {
      if (!warned) warn('[brisel] the job-finished sound could not play', messageOf(error))
      warned = true
    })
  }
}

export function useJobFinishedSound(): void {
  useEffect(() => hostEvents.onJobFinished(createJobFinishedSound()), [])
}
