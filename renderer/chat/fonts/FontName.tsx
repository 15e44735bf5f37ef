/*
 * Asks preview for a face name and draws the family in it once the answer is there. Until then, or
 * when the answer is empty, the name stays in the surrounding font.
 */
import { useEffect, useState } from 'react'
import type { FontPreview } from './fontPreview'

interface FontNameProps {
  readonly family: string
  readonly preview: FontPreview
}

/** A family's name in its own face, as soon as that has loaded. */
export function FontName({ family, preview }: FontNameProps) {
  const [face, setFace] = useState<{ readonly of: string; readonly name: string } | null>(null)
  useEffect(() => {
    // Turned off when the family changes or the component goes, so a late answer is ignored.
    let shown = true
    preview(family).then((name) => {
      if (shown && name) setFace({ of: family, name })
    })
    return () => {
      shown = false
    }
  }, [family, preview])
  // The face of a previous family is not used for the new one while its answer is awaited.
  // JSON.stringify quotes the name, so spaces and quotation marks in it don't break the font list.
  const style = face?.of === family ? { fontFamily: `${JSON.stringify(face.name)}, sans-serif` } : undefined
  return <span style={style}>{family}</span>
}
