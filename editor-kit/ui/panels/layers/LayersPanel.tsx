import { Panel, useFeature } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { LayerSections } from './LayerSections'
import { ExpandedRowsProvider } from './useExpandedRows'

const layersPanelId = '//zv.zelvan.panel/layers'

/** The pages of a design and everything on them, to be selected, named, hidden, locked and put in order. */
export const LayersPanelContainer = observer(function LayersPanelContainer() {
  if (!useFeature('zv.zelvan.layerList.panel')) return null
  return (
    <ExpandedRowsProvider>
      <Panel id={layersPanelId} data-cy="layers-panel">
        <LayersPanel />
      </Panel>
    </ExpandedRowsProvider>
  )
})

function LayersPanel() {
  const t = useTranslate()
  return (
    <>
      <Panel.Header>
        <Panel.Title>{t('component.layerList')}</Panel.Title>
      </Panel.Header>
      <Panel.Content>
        <LayerSections />
      </Panel.Content>
    </>
  )
}
