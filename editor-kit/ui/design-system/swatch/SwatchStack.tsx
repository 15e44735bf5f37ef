import { contrastLabelColor } from 'editor-kit/ui/design-rules'
import type { Ref } from 'react'
import { ElementStack } from '../layout'
import { ColorBackdrop } from './ColorBackdrop'
import { ColorField } from './ColorField'
import { ColorPreview } from './ColorPreview'
import { type PreviewProps, previewColors, toRGBA } from './previewColors'
import { StrikeThrough } from './StrikeThrough'
import styles from './SwatchStack.module.css'

export interface SwatchStackProps extends PreviewProps {
  /** For a property that is switched off. */
  readonly strikeThrough?: boolean
  /** A ring, for the colours of strokes and shadows. */
  readonly donutHole?: boolean
  readonly isSmall?: boolean
  readonly ref?: Ref<HTMLDivElement>
}

/** A round swatch with all that it may say about its property. */
export function SwatchStack({ strikeThrough, donutHole, isSmall, ref, ...preview }: SwatchStackProps) {
  const [first] = previewColors(preview.previewColor)
  const rgba = first && toRGBA(first)
  return (
    <ElementStack ref={ref} className={styles.block}>
      <ColorField small={isSmall} className={donutHole ? styles.donutHole : undefined}>
        <ColorBackdrop isEmpty={!first} />
        <ColorPreview {...preview} />
        <span className={styles.insetBorderOverlay} />
      </ColorField>
      {strikeThrough && (
        <span className={styles.strikeThrough} style={{ color: rgba && contrastLabelColor(rgba) }}>
          <StrikeThrough />
        </span>
      )}
    </ElementStack>
  )
}
