/*
 * Fills the canvas menu with the components that are ordered for its area, drawn by the plain or
 * the experimental builder, and leaves it empty while the configuration hides the user interface.
 */
import { useConfigurationStore } from 'editor-kit/ui/stores'
import { observer } from 'mobx-react-lite'
import { useAreaOrder } from '../areas/useEditMode'
import { OrderedComponents } from '../builders/OrderedComponents'
import { CanvasMenuBuilder, ExperimentalCanvasMenuBuilder } from './canvasMenuBuilders'

/** What the canvas menu offers in the current edit mode. */
export const CanvasMenuContent = observer(function CanvasMenuContent() {
  const order = useAreaOrder('zv.zelvan.canvas.menu')
  if (useConfigurationStore().hideUserInterface) return null
  return (
    <OrderedComponents order={order} builder={CanvasMenuBuilder} experimentalBuilder={ExperimentalCanvasMenuBuilder} />
  )
})
