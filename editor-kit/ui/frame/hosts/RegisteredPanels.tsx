/*
 * Renders one panel for each entry in the store's map of registered panels. The outer component
 * goes through the ids, and each inner one looks up its own render function and panel state, then
 * hands them with two builders to BuiltComponent.
 */
import { useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { BuiltComponent } from '../builders/BuiltComponent'
import { ExperimentalPanelBuilder } from '../builders/experimental/ExperimentalPanelBuilder'
import { PanelBuilder } from '../builders/panel/PanelBuilder'
import { Panel } from '../panel'

/** Panels that were declared by a render function. */
export const RegisteredPanels = observer(function RegisteredPanels() {
  const { registeredPanels } = useUserInterfaceStore()
  return [...registeredPanels.keys()].map((id) => <RegisteredPanel key={id} id={id} />)
})

const RegisteredPanel = observer(function RegisteredPanel({ id }: { readonly id: string }) {
  const { registeredPanels, panels } = useUserInterfaceStore()
  const t = useTranslate()
  const panel = registeredPanels.get(id)
  // The entry can be removed while this component is still mounted, so a missing one renders
  // nothing.
  if (!panel) return null
  // The state's payload is spread last: { x: 1 } for panel 'a' gives { id: 'a', x: 1 }, and an id
  // inside the payload would win. Without a state just the id is left.
  const payload = { id, ...(panels.getPanelState(id)?.payload as object | undefined) }
  return (
    <Panel id={id}>
      <Panel.Header>
        <Panel.Title>{t(`panel.${id}`)}</Panel.Title>
      </Panel.Header>
      <Panel.Content>
        <BuiltComponent
          componentId={id}
          render={panel.render}
          payload={payload}
          builder={PanelBuilder}
          experimentalBuilder={ExperimentalPanelBuilder}
        />
      </Panel.Content>
    </Panel>
  )
})
