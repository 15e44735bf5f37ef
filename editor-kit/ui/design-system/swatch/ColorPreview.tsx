/*
 * Paints one span per preview colour and writes the label on it, in letters chosen to contrast
 * with what the eye really sees there. `previewLabel` gives a text for a single colour at most, so
 * several colours become plain stripes. An empty list leaves just the outer span.
 */
import { classNames } from 'basics/react'
import type { RGBA } from 'editor-kit/module'
import { contrastLabelColor } from 'editor-kit/ui/design-rules'
import { useContext } from 'react'
import { ThemeContext } from '../theme'
import styles from './ColorPreview.module.css'
import { type PreviewProps, previewColors, previewLabel, toBackground, toRGBA } from './previewColors'

/** Fills its place with the colours, side by side. */
export function ColorPreview(props: PreviewProps) {
  const { theme, scale } = useContext(ThemeContext)
  const label = previewLabel(props)
  return (
    <span className={classNames(styles.block, scale === 'modern' && styles.modern)}>
      {previewColors(props.previewColor).map((color) => {
        const background = toBackground(color)
        return (
          <span key={background} className={styles.colorPreview} style={{ background }}>
            {label && (
              <span
                className={classNames(styles.colorPreviewLabel, props.invertedLabel && styles.inverted)}
                style={props.invertedLabel ? undefined : { color: labelColor(toRGBA(color), theme) }}
              >
                {label}
              </span>
            )}
          </span>
        )
      })}
    </span>
  )
}
ColorPreview.displayName = 'designsystem/ColorPreview'

/** Through a sheer colour one sees the theme's ground, so that is what the letters must stand out from. */
function labelColor(color: RGBA | undefined, theme: 'light' | 'dark'): string {
  // The ground is black (0) or white (1). A channel of 0.2 with an alpha of 0.25 is seen as 0.2 *
  // 0.25 + 0.75 = 0.8 on the light ground, but as 0.05 on the dark one.
  const ground = theme === 'dark' ? 0 : 1
  // A background that is no single colour, such as a gradient, counts as fully sheer, so its
  // letters are set against the ground alone.
  const { r, g, b, a } = color ?? { r: 0, g: 0, b: 0, a: 0 }
  const seen = (channel: number) => channel * a + ground * (1 - a)
  return contrastLabelColor({ r: seen(r), g: seen(g), b: seen(b), a: 1 })
}
