/*
 * Puts the slider of one property into a section row. Limits, step and start value come from
 * sliderSpec by the property's full path, such as effect/glow/size.
 */
import type { BlockId } from 'editor-kit/module'
import { SectionRow } from 'editor-kit/ui/design-system'
import { PropertySlider } from 'editor-kit/ui/frame'
import { sliderSpec } from '../stack/effectTable'

interface PropertySliderRowProps {
  /** An effect or a blur. */
  readonly block: BlockId
  readonly property: string
  readonly label: string
  readonly centered?: boolean
  readonly isDisabled?: boolean
}

export const PropertySliderRow = (props: PropertySliderRowProps) => (
  <SectionRow data-cy="slider-input-row">
    <PropertySlider {...props} {...sliderSpec(props.property)} />
  </SectionRow>
)
