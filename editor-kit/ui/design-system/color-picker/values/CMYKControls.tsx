/*
 * Lays out a CMYK colour as a row of four number fields, with room for an action beside it.
 * ChannelFields hands back one changed share, which is merged into the current colour, so the
 * owner gets a whole colour each time.
 */
import { classNames } from 'basics/react'
import type { CMYKColor } from 'editor-kit/api'
import { GenericLabel } from '../../field'
import { InputGrid } from '../../groups'
import { SectionRow } from '../../section'
import { ChannelFields } from './ChannelFields'
import styles from './ColorControls.module.css'
import type { ColorControlsProps } from './RGBControls'

type Ink = 'c' | 'm' | 'y' | 'k'

type CMYKControlsProps = ColorControlsProps<CMYKColor, Ink>

/**
 * Sets the order of the fields on screen, and each key ends a field's name, such as cmyk-c.
 */
const inks: readonly Ink[] = ['c', 'm', 'y', 'k']

/** A colour of the press as its four inks. */
export function CMYKControls({
  color,
  onColorChange,
  getChannelLabel,
  isDisabled = false,
  onRelease,
  actionEnd,
  sectionRowClassName,
  startSlot,
}: CMYKControlsProps) {
  // Shares run from 0 to 1 and are shown of 100, so 0.25 reads 25. A start slot of null or
  // undefined leaves the CMYK label in place.
  return (
    <div className={styles.colorControlsRow}>
      <div className={styles.colorControlsMain}>
        <SectionRow className={classNames(styles.multilineSectionRow, sectionRowClassName)}>
          {startSlot ?? <GenericLabel isDisabled={isDisabled}>CMYK</GenericLabel>}
          <InputGrid>
            <ChannelFields
              space="cmyk"
              channels={inks}
              color={color}
              full={100}
              onChange={(ink, share) => onColorChange({ ...color, [ink]: share })}
              getChannelLabel={getChannelLabel}
              isDisabled={isDisabled}
              onRelease={onRelease}
            />
          </InputGrid>
        </SectionRow>
      </div>
      {actionEnd && <div className={styles.colorControlsAction}>{actionEnd}</div>}
    </div>
  )
}
CMYKControls.displayName = 'designsystem/CMYKControls'
