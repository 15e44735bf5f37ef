/*
 * Shows a button and a clock for one sound, and plays it through an audio element. A press goes to
 * `toggle`, which gives that element its address and starts or pauses it. The element's events
 * then set the state, from which button, clock and timer follow, so a pause that comes from
 * elsewhere is shown as well.
 */
import { classNames } from 'basics/react'
import type { ResultAsset } from 'editor-kit/module'
import { formatDuration } from 'editor-kit/ui/design-rules'
import { Button } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { useTranslate } from 'editor-kit/ui/translations'
import { useEffect, useRef, useState } from 'react'
import styles from './AssetMediaPlayer.module.css'

interface AssetMediaPlayerProps {
  readonly asset: ResultAsset
  /** Called before it plays, so that others can stop. */
  readonly onClick?: (audio: HTMLAudioElement) => void
}

/** Plays a sound before one takes it. Nothing but its length is loaded until then. */
export function AssetMediaPlayer({ asset, onClick }: AssetMediaPlayerProps) {
  const { engine } = useEditorSDK()
  const t = useTranslate()
  const audio = useRef<HTMLAudioElement>(null)
  const [state, setState] = useState<'paused' | 'loading' | 'playing'>('paused')
  const [remaining, setRemaining] = useState<number>()
  // A missing or unreadable length counts as 0.
  const duration = Number(asset.meta?.duration) || 0
  const isPlaying = state === 'playing'

  useEffect(() => {
    // Kept here because React has emptied the ref by the time the clean-up runs.
    const player = audio.current
    return () => player?.pause()
  }, [])
  useEffect(() => {
    if (!isPlaying) return setRemaining(undefined)
    // One second is taken off at once, so 65 starts at 64, and the clock stays at 0 rather than
    // going below.
    const tell = () => setRemaining(Math.max(0, duration - (audio.current?.currentTime ?? 0) - 1))
    // The timer first fires after a second.
    tell()
    const timer = setInterval(tell, 1000)
    return () => clearInterval(timer)
  }, [isPlaying, duration])

  const toggle = async () => {
    const player = audio.current
    if (!player) return
    if (isPlaying) return player.pause()
    // Comes before the wait for the address, so another sound is silent while this one still
    // loads.
    onClick?.(player)
    const address = asset.meta?.previewUri ?? asset.meta?.uri
    // Set on the first press and kept for later ones.
    if (!player.src && address) player.src = await engine.editor.getAbsoluteURI(address)
    // Browsers refuse to play what they can't read, or what nobody has asked for.
    await player.play().catch(() => setState('paused'))
  }
  const { timeString, periodString } = formatDuration(remaining ?? duration)
  return (
    <span
      className={classNames(styles.block, state !== 'paused' && styles.expanded)}
      data-expanded={state !== 'paused'}
    >
      <Button
        variant="plain"
        name="playPause"
        aria-label={t(isPlaying ? 'common.pause' : 'common.play')}
        icon={isPlaying ? '@zelvan/Pause' : '@zelvan/Play'}
        isLoading={state === 'loading'}
        isDisabled={state === 'loading'}
        className={styles.button}
        onClick={(event) => {
          // The press is for the sound alone and must not reach what lies around the button.
          event.stopPropagation()
          toggle()
        }}
      />
      <time dateTime={periodString} className={styles.time}>
        {remaining !== undefined && '-'}
        {timeString}
      </time>
      {/* biome-ignore lint/a11y/useMediaCaption: a preview of a sound that has no captions. */}
      <audio
        ref={audio}
        preload="metadata"
        crossOrigin={engine.editor.getSetting('web/fetchCredentials') === 'include' ? 'use-credentials' : 'anonymous'}
        onLoadStart={() => setState('loading')}
        onCanPlay={({ currentTarget }) => setState(currentTarget.paused ? 'paused' : 'playing')}
        onPlay={() => setState((current) => (current === 'loading' ? current : 'playing'))}
        onPause={({ currentTarget }) => {
          // A pause is a stop: the next press plays from the beginning.
          currentTarget.currentTime = 0
          setState('paused')
        }}
      />
    </span>
  )
}
