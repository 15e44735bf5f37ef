import type { ReactNode } from 'react'
import type { StyleDocument, Swatch } from 'renderer/bridge'
import { IkSection } from 'renderer/inspector-kit'
import { StyleSwatches } from '../../pickers/StyleSwatches'

interface SwatchChoiceProps {
  readonly swatches: StyleDocument['swatches']
  /** The chosen swatch; without one, that of the colour is. */
  readonly swatchId: string | null | undefined
  readonly hex: string | null | undefined
  readonly disabled: boolean
  readonly onPick: (swatch: Swatch) => void
  /** A way back to no colour of its own. */
  readonly children?: ReactNode
}

/** One of the style's colours for a part of an element. */
export function SwatchChoice({ swatches, swatchId, hex, disabled, onPick, children }: SwatchChoiceProps) {
  return (
    <IkSection title="Style Colors">
      <StyleSwatches
        swatches={swatches}
        isPressed={(swatch) => (swatchId ? swatch.id === swatchId : swatch.hex === hex?.toLowerCase())}
        disabled={disabled}
        onPick={onPick}
      />
      {children}
    </IkSection>
  )
}
