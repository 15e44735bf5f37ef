import { useStableCallback } from 'basics/react'
import { useEffect, useMemo, useRef } from 'react'
import { usePreviewValue } from 'renderer/inspector-kit'
import { type Hsv, hexToHsv, hsvToHex } from './colors'

export interface ColorChoiceInputs {
  readonly hex: string
  readonly disabled: boolean
  /** The colour while it is being chosen; null when it is left as it was. */
  readonly onPreview?: (hex: string | null) => void
  readonly onCommit: (hex: string) => void
}

/** A colour that is being chosen: it is previewed with each move, and committed once the hand rests. */
export function useColorChoice({ hex, disabled, onPreview, onCommit }: ColorChoiceInputs) {
  const lastHue = useRef(0)
  const own = useMemo(() => hexToHsv(hex, lastHue.current), [hex])
  const [hsv, setPreview] = usePreviewValue(own, disabled)
  // What is being chosen and not yet committed. Several moves may come before the next drawing.
  const chosen = useRef<Hsv | null>(null)

  const cancel = useStableCallback(() => {
    if (!chosen.current) return
    chosen.current = null
    setPreview(null)
    onPreview?.(null)
  })
  useEffect(() => cancel, [cancel])

  return {
    hsv,
    // An untouched picker shows the colour itself, not what the way over the hue makes of it.
    shown: hsv === own ? hex : hsvToHex(hsv),
    isUnderWay: () => chosen.current !== null,
    latest: () => chosen.current ?? hsv,
    preview(change: Partial<Hsv>) {
      const next = { ...(chosen.current ?? hsv), ...change }
      chosen.current = next
      lastHue.current = next.h
      setPreview(next)
      onPreview?.(hsvToHex(next))
    },
    commit() {
      if (!chosen.current) return
      const next = hsvToHex(chosen.current)
      chosen.current = null
      if (next === hex.toLowerCase()) onPreview?.(null)
      else onCommit(next)
    },
    commitTyped(next: string) {
      if (next === hex.toLowerCase()) return
      setPreview(hexToHsv(next, lastHue.current))
      onPreview?.(next)
      onCommit(next)
    },
    cancel,
  }
}

export type ColorChoice = ReturnType<typeof useColorChoice>
