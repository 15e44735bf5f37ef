/*
 * Edits a screen colour in two ways: by its hex code in the first row and by three numbers up to
 * 255 in the second. Both read the same colour and report through onColorChange, so an edit in one
 * shows in the other once the owner passes the new colour back. The props that the CMYK controls
 * share are declared here too.
 */
import type { RGBA } from 'editor-kit/module'
import type { ReactNode } from 'react'
import { Field, GenericLabel } from '../../field'
import { InputGroup } from '../../groups'
import { SectionRow } from '../../section'
import { ChannelFields } from './ChannelFields'
import styles from './ColorControls.module.css'
import { HexColorField } from './HexColorField'

/**
 * Color and Channel are separate because a colour can hold more than its editable channels: RGBA
 * has an alpha, and no field here shows it.
 */
export interface ColorControlsProps<Color, Channel extends string> {
  readonly color: Color
  readonly onColorChange: (color: Color) => void
  readonly getChannelLabel: (channel: Channel) => string
  readonly isDisabled?: boolean
  /**
   * The hex field calls this only when a readable code has been written since the last end.
   */
  readonly onRelease?: () => void
  /** Beside the first row, such as an eye dropper. */
  readonly actionEnd?: ReactNode
  readonly sectionRowClassName?: string
  /** In place of the name of the colour space. */
  readonly startSlot?: ReactNode
}

type Channel = 'r' | 'g' | 'b'

interface RGBControlsProps extends ColorControlsProps<RGBA, Channel> {
  /** A function gets the code spelled out. */
  readonly hexInputAriaLabel?: string | ((spelled: string) => string)
}

const channels: readonly Channel[] = ['r', 'g', 'b']

/** A colour of the screen as its code and its three channels. */
export function RGBControls({
  color,
  onColorChange,
  getChannelLabel,
  hexInputAriaLabel,
  isDisabled = false,
  onRelease,
  actionEnd,
  sectionRowClassName,
  startSlot,
}: RGBControlsProps) {
  // Only one of the two ways to name the hex field is used. A function goes in as describeValue
  // and is called with the code spelled out, FF8000 as F.F.8.0.0.0., while a plain string goes in
  // through inputProps.
  const describes = typeof hexInputAriaLabel === 'function'
  return (
    <>
      <div className={styles.colorControlsRow}>
        <div className={styles.colorControlsMain}>
          <SectionRow className={sectionRowClassName}>
            <Field name="hex" label="Hex" isDisabled={isDisabled}>
              <HexColorField
                name="hex"
                innerLabel="#"
                value={color}
                onWrite={(typed) => onColorChange(typed)}
                onChangeEnd={onRelease}
                isDisabled={isDisabled}
                describeValue={describes ? hexInputAriaLabel : undefined}
                inputProps={{ 'data-cy': 'hexInput', 'aria-label': describes ? undefined : hexInputAriaLabel }}
              />
            </Field>
          </SectionRow>
        </div>
        {actionEnd && <div className={styles.colorControlsAction}>{actionEnd}</div>}
      </div>
      <SectionRow>
        {startSlot ?? <GenericLabel isDisabled={isDisabled}>RGB</GenericLabel>}
        <InputGroup>
          <ChannelFields
            space="rgb"
            channels={channels}
            color={color}
            full={255}
            onChange={(channel, share) => onColorChange({ ...color, [channel]: share })}
            getChannelLabel={getChannelLabel}
            isDisabled={isDisabled}
            onRelease={onRelease}
          />
        </InputGroup>
      </SectionRow>
    </>
  )
}
RGBControls.displayName = 'designsystem/RGBControls'
