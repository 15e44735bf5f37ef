/*
 * Looks up each entry of an order by its id and renders what is registered there. A view is used
 * as a React component, anything else runs through BuiltComponent with the area's builders, and an
 * unknown id falls to Missing. Each entry is an observer inside its own PartBoundary.
 */
import { askWhetherMeant } from 'basics/words'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { type HashedOrder, type OrderComponent, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { PartBoundary } from '../panel'
import { type BuilderPlace, BuiltComponent } from './BuiltComponent'

/** The components of one of the editor's areas, in their order. Ids that nobody registers are left out, and told. */
export const OrderedComponents = ({ order, ...place }: BuilderPlace & { readonly order: HashedOrder }) =>
  order.components.map((entry, index) => (
    <OrderedComponent key={`${order.hash}.${entry.id}.${index}`} entry={entry} {...place} />
  ))

const OrderedComponent = observer(function OrderedComponent({
  entry,
  ...place
}: BuilderPlace & { readonly entry: OrderComponent }) {
  // A view gets the entry's fields without the id, whereas a render function gets the whole entry
  // as its payload.
  const { id, ...props } = entry
  const registered = useUserInterfaceStore().registeredComponents.get(id)
  if (!registered) return <Missing id={id} />
  return (
    <PartBoundary part={`The component '${id}'`}>
      {registered.type === 'view' ? (
        <registered.component {...props} />
      ) : (
        <BuiltComponent {...place} componentId={id} render={registered.render} payload={entry} />
      )}
    </PartBoundary>
  )
})

/** Plugins may come later than the order in which their components stand. */
const patienceMs = 5000

function Missing({ id }: { readonly id: string }) {
  const facade = useEngineFacade()
  const { registeredComponents } = useUserInterfaceStore()
  useEffect(() => {
    const tell = () => {
      // The known ids are read when the timer fires, so late registrations can be suggested too.
      const question = askWhetherMeant(id, registeredComponents.keys())
      facade.log(`No component is registered as '${id}', which stands in an order.${question}`, 'Warning')
    }
    // Unmounting within this time, as when the id does get registered, cancels the warning.
    const timer = setTimeout(tell, patienceMs)
    return () => clearTimeout(timer)
  }, [id, facade, registeredComponents])
  return null
}
