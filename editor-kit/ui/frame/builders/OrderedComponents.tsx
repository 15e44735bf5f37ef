import { ErrorBoundary } from 'editor-kit/ui/design-system'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { type HashedOrder, type OrderComponent, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { observer } from 'mobx-react-lite'
import { type BuilderPlace, BuiltComponent } from './BuiltComponent'

/** The components of one of the editor's areas, in their order. Ids that nobody has registered are left out. */
export const OrderedComponents = ({ order, ...place }: BuilderPlace & { readonly order: HashedOrder }) =>
  order.components.map((entry, index) => (
    <OrderedComponent key={`${order.hash}.${entry.id}.${index}`} entry={entry} {...place} />
  ))

const OrderedComponent = observer(function OrderedComponent({
  entry,
  ...place
}: BuilderPlace & { readonly entry: OrderComponent }) {
  const facade = useEngineFacade()
  const { id, ...props } = entry
  const registered = useUserInterfaceStore().registeredComponents.get(id)
  if (!registered) return null
  return (
    // What fails takes nothing beside it along.
    <ErrorBoundary onError={(error) => facade.log(`The component '${id}' failed: ${error}`, 'Error')}>
      {registered.type === 'view' ? (
        <registered.component {...props} />
      ) : (
        <BuiltComponent {...place} componentId={id} render={registered.render} payload={entry} />
      )}
    </ErrorBoundary>
  )
})
