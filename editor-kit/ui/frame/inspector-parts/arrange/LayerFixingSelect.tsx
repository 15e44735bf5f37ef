/*
 * Lets the user pin one block to the top or the bottom of the stack, or release it. The engine
 * holds this as two flags, which are read back as one of three values and written together on each
 * choice.
 */
import type { BlockId } from 'editor-kit/module'
import { useTranslate } from 'editor-kit/ui/translations'
import { useUIEventEmit } from '../../interface-events'
import { followsDesign } from '../family'
import { ChoiceSelect } from '../values'

type Fixing = 'none' | 'top' | 'bottom'

const fixings: readonly Fixing[] = ['none', 'top', 'bottom']
const steps = { top: 'action.arrange.alwaysOnTop', bottom: 'action.arrange.alwaysOnBottom' }

/** Keeps a block before or behind all others, however these are arranged. */
export const LayerFixingSelect = followsDesign<{ readonly blockId: BlockId }>(function LayerFixingSelect({
  engine: { block: api, editor },
  blockId,
}) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  return (
    <ChoiceSelect
      name="layer-fixing-select"
      variant="plain"
      tooltip={t('input.layerFixing.description')}
      value={api.isAlwaysOnTop(blockId) ? 'top' : api.isAlwaysOnBottom(blockId) ? 'bottom' : 'none'}
      groups={[fixings.map((value) => ({ value, label: t(`input.layerFixing.${value}`) }))]}
      onChange={(fixing) => {
        // Both flags are written whatever was chosen, so going from 'top' to 'bottom' clears the
        // first and sets the second, and 'none' clears both.
        api.setAlwaysOnTop(blockId, fixing === 'top')
        api.setAlwaysOnBottom(blockId, fixing === 'bottom')
        // `steps` has no entry for 'none', so releasing a block adds its undo step directly, while
        // the other two choices emit their event.
        if (fixing === 'none') editor.addUndoStep()
        else emit(steps[fixing])
      }}
    />
  )
})
