/*
 * Offers a searchable list of checkboxes that switch features while the editor runs. The panel
 * component holds the search text and passes it down; the list below derives the matching groups
 * from it and draws a section for each. Whether a feature is on is not copied into React state:
 * each checkbox reads it from the editor's feature API and writes it back there.
 */
import { Checkbox, CheckboxList, SectionRow, TextField } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { InspectorSection, Panel } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { useMemo, useState } from 'react'
import { type ListedFeature, searchFeatures } from './featureSettings'

/**
 * The button that opens and closes the panel uses this same constant, so both sides have to keep
 * sharing it.
 */
export const featureManagerPanelId = '//zv.zelvan.panel/settings/features'

/** Every feature that a person may switch on and off while the editor runs. */
export function FeatureManagerPanel() {
  const t = useTranslate()
  // Still there when the panel is opened again.
  const [searched, setSearched] = useState('')
  return (
    <Panel id={featureManagerPanelId} context="back">
      <Panel.Header>
        <Panel.Title>{t('settings.feature.header')}</Panel.Title>
      </Panel.Header>
      <Panel.Content>
        <FoundFeatures searched={searched} setSearched={setSearched} />
      </Panel.Content>
    </Panel>
  )
}

interface FoundFeaturesProps {
  readonly searched: string
  readonly setSearched: (text: string) => void
}

/**
 * The text belongs to the parent, so it outlives this component when the panel's content is
 * unmounted.
 */
function FoundFeatures({ searched, setSearched }: FoundFeaturesProps) {
  const t = useTranslate()
  // The translator is a dependency because the search also looks at translated names: another
  // language can give other matches for the same text. An empty text gives all groups.
  const groups = useMemo(() => searchFeatures(searched, t), [searched, t])
  return (
    <>
      <InspectorSection>
        <SectionRow>
          <TextField
            name="feature-search"
            value={searched}
            onWrite={setSearched}
            commitMode="immediate"
            clearLabel={t('component.library.clearSearch')}
            inputProps={{
              'aria-label': t('settings.feature.search'),
              placeholder: t('settings.feature.search'),
            }}
          />
        </SectionRow>
      </InspectorSection>
      {groups.map(({ titleKey, features }) => (
        <InspectorSection key={titleKey} title={t(titleKey)}>
          <CheckboxList>
            {features.map(({ key, labelKey }) => (
              <FeatureToggle key={key} featureKey={key} labelKey={labelKey} />
            ))}
          </CheckboxList>
        </InspectorSection>
      ))}
    </>
  )
}

interface FeatureToggleProps {
  readonly featureKey: string
  /**
   * Borrowed from the list's own type, so that only keys with a known translation can be passed to
   * `t`.
   */
  readonly labelKey: ListedFeature['labelKey']
}

/** Shows what was last said of a feature, not what its rules make of that. */
const FeatureToggle = observer(function FeatureToggle({ featureKey, labelKey }: FeatureToggleProps) {
  const t = useTranslate()
  // The list above is no observer and passes down only strings, so the state has to be read here,
  // within the observed row, for a change to redraw that row's checkbox.
  const { feature } = useEditorSDK()
  return (
    <CheckboxList.Item>
      <Checkbox
        name={featureKey}
        label={t(labelKey)}
        checked={feature.has(featureKey)}
        onChange={(isOn) => (isOn ? feature.enable(featureKey) : feature.disable(featureKey))}
      />
    </CheckboxList.Item>
  )
})
