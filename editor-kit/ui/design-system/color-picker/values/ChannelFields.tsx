/*
 * Turns the shares of a colour, from 0 to 1, into number fields that run up to `full`, and typed
 * numbers back into shares.
 */
import { clampBetween } from 'editor-kit/ui/design-rules'
import { NumberField } from '../../number-field'

interface ChannelFieldsProps<Channel extends string> {
  /** Begins the fields' names. */
  readonly space: 'rgb' | 'cmyk'
  readonly channels: readonly Channel[]
  /**
   * May hold more than the listed channels, such as an alpha, which then gets no field.
   */
  readonly color: Readonly<Record<Channel, number>>
  /** What a full channel is shown as. */
  readonly full: number
  readonly onChange: (channel: Channel, share: number) => void
  readonly getChannelLabel: (channel: Channel) => string
  readonly isDisabled: boolean
  readonly onRelease?: () => void
}

/** A number for each channel of a colour. */
export function ChannelFields<Channel extends string>({
  space,
  channels,
  color,
  full,
  onChange,
  getChannelLabel,
  isDisabled,
  onRelease,
}: ChannelFieldsProps<Channel>) {
  return channels.map((channel) => {
    const name = `${space}-${channel}`
    const label = getChannelLabel(channel)
    // Rounded for show only: a share of 0.333 reads 33 of 100, but the colour keeps 0.333 until a
    // number is written.
    const shown = Math.round(color[channel] * full)
    return (
      <NumberField
        key={channel}
        name={name}
        unit={channel.toUpperCase()}
        tooltip={label}
        spec={{ min: 0, max: full }}
        value={shown}
        isDisabled={isDisabled}
        onWrite={(typed) => {
          // Limited before the division, so 300 of 255 gives a share of 1.
          const number = clampBetween(typed, 0, full)
          onChange(channel, number / full)
          return Math.round(number)
        }}
        onChangeEnd={onRelease}
        inputProps={{ 'data-cy': name, 'aria-label': `${label} ${shown}` }}
      />
    )
  })
}
