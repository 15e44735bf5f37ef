/*
 * Offers the colour library that the context supplies and writes the chosen asset's colour into
 * the state. Nothing is shown when the context holds no library. A choice is one recorded edit:
 * `capture` tells what may change, `write` changes it and `end` finishes the step.
 */
import { messageOf } from 'basics/words'
import type { ResultAsset } from 'editor-kit/module'
import { isGradientFillType } from 'editor-kit/ui/design-rules'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { ColorLibraryContext, useRecordedEdit, useUIEventEmit } from 'editor-kit/ui/frame'
import { observer } from 'mobx-react-lite'
import { useContext } from 'react'
import type { ColorPropertyState } from './ColorPropertyState'
import { colorOfAsset } from './colorOfAsset'

interface ColorPalettesProps {
  readonly state: ColorPropertyState
  readonly isDisabled: boolean
}

/** Colours that are ready to be taken. One of them takes the place of a whole gradient. */
export const ColorPalettes = observer(function ColorPalettes({ state, isDisabled }: ColorPalettesProps) {
  const facade = useEngineFacade()
  const { engine } = facade
  const emit = useUIEventEmit()
  const ColorLibrary = useContext(ColorLibraryContext)
  const edit = useRecordedEdit(engine, {
    capture: state.captureColor,
    record: () => emit('action.property.update'),
  })
  const take = ({ payload }: ResultAsset) => {
    try {
      // Converted before anything is written, so an asset without a usable colour ends in the log
      // and leaves the block as it was.
      const color = colorOfAsset(payload?.color, engine.editor)
      edit.write(() => {
        // The mode has to change first; on a gradient, `setColor` concerns the stop in work.
        if (isGradientFillType(state.colorMode ?? 'Solid')) state.setColorMode?.('Solid')
        state.setColor(color)
      })
      edit.end()
    } catch (error) {
      facade.log(messageOf(error), 'Error')
    }
  }
  return ColorLibrary && <ColorLibrary onSelect={take} isDisabled={isDisabled || !state.isPropertyEnabled} />
})
