/*
 * Offers the two switches of an exclusion area, drawn from one table. A checkbox shows the block's
 * property as the engine has it, and a click writes that property and emits an update event. The
 * condition passed to `selectedBlock` is always true, so it excludes no block by itself.
 */
import { Checkbox, SectionRow, Tooltip } from 'editor-kit/ui/design-system'
import {
  type BlockSubject,
  followsDesign,
  InspectorSection,
  selectedBlock,
  selectionControl,
  useUIEventEmit,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'

/**
 * The two properties are independent, so both, one or neither can be on. `as const` keeps the
 * texts as literals, from which the translation keys for label and tooltip are put together.
 */
const settings = [
  { name: 'zoneConstrains', text: 'constrains', icon: '@zelvan/None', property: 'exclusionArea/constrains' },
  {
    name: 'zoneExcludeInExport',
    text: 'excludeInExport',
    icon: '@zelvan/TrimMedia',
    property: 'exclusionArea/punchOut',
  },
] as const

/** What an area keeps free: the design, the print, or both. */
export const ExclusionAreaSettings = selectionControl({
  findSubject: selectedBlock('zv.zelvan.page.printMarks.exclusionArea', () => true),
  Control: followsDesign<BlockSubject>(function ExclusionAreaSettings({ engine: { block: api }, block }) {
    const t = useTranslate()
    const emit = useUIEventEmit()
    return (
      <InspectorSection title={t('component.exclusionArea.settings')}>
        {settings.map(({ name, text, icon, property }) => (
          <SectionRow key={name}>
            <Tooltip label={t(`input.exclusionArea.${text}.tooltip`)}>
              <Checkbox
                name={name}
                label={t(`input.exclusionArea.${text}`)}
                icon={icon}
                checked={api.getBool(block, property)}
                onChange={(isOn) => {
                  // The write comes before the event, so that whatever reacts to the event finds
                  // the new value.
                  api.setBool(block, property, isOn)
                  emit('action.property.update')
                }}
              />
            </Tooltip>
          </SectionRow>
        ))}
      </InspectorSection>
    )
  }),
})
