import { GenericLabel } from '../field'
import { SegmentedGroup, type SegmentedGroupProps } from './SegmentedGroup'

interface LabeledGroupProps extends SegmentedGroupProps {
  readonly label: string
  readonly isDisabled?: boolean
}

/** Controls of one property with their label beside them. Who hears them hears it as the name of their group. */
export const LabeledGroup = ({ label, isDisabled, ...group }: LabeledGroupProps) => (
  <>
    <GenericLabel aria-hidden isDisabled={isDisabled}>
      {label}
    </GenericLabel>
    <SegmentedGroup equalWidth label={label} {...group} />
  </>
)
