/*
 * Tests the sound with a plain object in place of an audio element, so state that a browser would
 * set, such as `ended`, is set by hand.
 */
import { expect, test, vi } from 'vitest'
import { createJobFinishedSound } from './jobFinishedSound'

test('the sound plays once for jobs that end together, and again from its start later', async () => {
  const player = {
    paused: true,
    ended: false,
    currentTime: 3,
    volume: 1,
    play: vi.fn(async () => void (player.paused = false)),
  }
  const play = createJobFinishedSound(() => player)
  play()
  play()
  expect(player.play).toHaveBeenCalledOnce()
  expect(player).toMatchObject({ currentTime: 0, volume: 0.6 })
  // `paused` is still false here, so it is `ended` alone that lets the sound play again.
  player.ended = true
  play()
  expect(player.play).toHaveBeenCalledTimes(2)
})

test('a sound that can’t play is mentioned once', async () => {
  const warn = vi.fn()
  const play = createJobFinishedSound(() => {
    throw new Error('No loudspeaker.')
  }, warn)
  play()
  play()
  // The failure surfaces as a rejected promise, so the warning comes only after both calls have
  // returned.
  await vi.waitFor(() => expect(warn).toHaveBeenCalled())
  expect(warn).toHaveBeenCalledExactlyOnceWith('[brisel] the job-finished sound could not play', 'No loudspeaker.')
})
