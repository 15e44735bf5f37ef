/*
 * Opens the eye dropper at a press and hands on the picked colour, or draws nothing where there is
 * no eye dropper.
 */
import { useRef } from 'react'
import { Button } from '../../button'
import { Tooltip } from '../../tooltip'
import { useEyeDropper } from './useEyeDropper'

interface EyeDropperButtonProps {
  readonly onPick: (hex: string) => void
  readonly tooltip: string
  readonly isDisabled?: boolean
}

export function EyeDropperButton({ onPick, tooltip, isDisabled = false }: EyeDropperButtonProps) {
  const { openEyeDropper, isSupported } = useEyeDropper()
  const button = useRef<HTMLButtonElement>(null)
  if (!isSupported) return null

  const pick = async () => {
    const picked = await openEyeDropper()
    // Nothing comes back after a cancel or a failure.
    if (picked) onPick(picked.sRGBHex)
    // The focus returns however the picking ended. The button may be gone by then.
    button.current?.focus()
  }
  return (
    <Tooltip label={tooltip}>
      <Button
        ref={button}
        name="eye-dropper"
        data-cy="eye-dropper-button"
        aria-label={tooltip}
        icon="@zelvan/EyeDropper"
        isDisabled={isDisabled}
        onClick={pick}
      />
    </Tooltip>
  )
}
EyeDropperButton.displayName = 'designsystem/EyeDropperButton'
