/*
 * Shows a text in a previewed typeface: when the label comes into view it asks `preview` for a
 * face, and the name that comes back leads the span's font family. Until then the text stays in
 * the inherited font.
 */
import { useRef, useState } from 'react'
import type { FontPreview } from 'renderer/chat'
import { useOnVisible } from './useOnVisible'

export interface FontVariant {
  readonly weight: number
  readonly italic: boolean
}

interface FontVariantLabelProps {
  readonly family: string
  readonly variant?: FontVariant
  readonly text: string
  readonly preview: FontPreview
}

/** A few words in a typeface that the style doesn't have, loaded when they are first seen. */
export function FontVariantLabel({ family, variant, text, preview }: FontVariantLabelProps) {
  const { weight = 400, italic = false } = variant ?? {}
  const label = useRef<HTMLSpanElement>(null)
  const [face, setFace] = useState<string | null>(null)
  const load = async () => {
    // The label may come into view many times; once a face is set, nothing more is asked. An empty
    // answer leaves it null, so the next time in view asks again.
    if (face) return
    const name = await preview(family, weight, italic, text)
    if (name) setFace(name)
  }
  // With `unseen`, the face is asked for at once where IntersectionObserver doesn't exist.
  useOnVisible(label, () => void load(), [family, weight, italic, text], { unseen: true })
  const style = face
    ? {
        fontFamily: `${JSON.stringify(face)}, Inter, sans-serif`,
        fontWeight: weight,
        fontStyle: italic ? 'italic' : 'normal',
      }
    : undefined
  return (
    <span className="style-font-label" ref={label} style={style}>
      {text}
    </span>
  )
}
