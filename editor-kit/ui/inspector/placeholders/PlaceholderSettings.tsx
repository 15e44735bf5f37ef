/*
 * Shows what others may change of a block as checkboxes in groups, with a switch for each group
 * and one button for the whole. The buttons and checkboxes for settings all hand a list of
 * settings and a target value to the same `change`, which writes them to the block and then brings
 * its placeholder state in line. Nothing is kept in component state: what is on gets read from the
 * engine at render. The highlight checkbox stands apart, as it writes an editor setting and never
 * touches the block.
 */
import { Button, Checkbox, CheckboxList, Section, SectionRow, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  type BlockSubject,
  followsDesign,
  type PlaceholderSetting,
  type ShownSettingGroup,
  shownPlaceholderSettings,
  syncPlaceholderEnabled,
  useUIEventEmit,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import styles from './PlaceholderSettings.module.css'

type Change = (settings: readonly PlaceholderSetting[], isOn: boolean) => void

/** Where the author of a template says what others may change of a block. */
export const PlaceholderSettings = followsDesign<BlockSubject>(function PlaceholderSettings({ engine, block }) {
  const t = useTranslate()
  const trelvo = useEditorSDK()
  const emit = useUIEventEmit()
  const { block: api } = engine
  // The block can be gone by the time this renders. Without this check the settings would be
  // looked up and read on a block that is no longer valid.
  const isValid = api.isValid(block)
  const groups = isValid ? shownPlaceholderSettings(trelvo, block) : []
  const all = groups.flatMap(({ settings }) => settings)
  // `every` holds for an empty list, so a valid block without settings to show counts as all on,
  // while an invalid one does not.
  const isAllOn = isValid && all.every((setting) => setting.get(api, block))
  const change: Change = (settings, isOn) => {
    // `isValid` above dates from the render, and the click comes later, so the block is asked for
    // again before any write.
    if (!api.isValid(block)) return
    for (const setting of settings) setting.set(api, block, isOn)
    // Comes after the loop, so that the sync sees the final settings and a whole batch emits one
    // event. Emitting inside the loop would make several of one click on a group.
    emit(syncPlaceholderEnabled(trelvo, block))
  }
  return (
    <>
      <PlaceholderViewSection />
      <Section>
        <SectionRow>
          <Button name={isAllOn ? 'disable-all' : 'enable-all'} centered onClick={() => change(all, !isAllOn)}>
            {t(isAllOn ? 'component.placeholder.disableAll' : 'component.placeholder.enableAll')}
          </Button>
        </SectionRow>
      </Section>
      {groups.map((group) => (
        <PlaceholderGroupSection key={group.name} group={group} block={block} change={change} />
      ))}
    </>
  )
})

/** A view of the canvas, which is no part of the design. */
const PlaceholderViewSection = followsDesign(function PlaceholderViewSection({ engine: { editor } }) {
  const t = useTranslate()
  return (
    <Section title={t('component.placeholder.view')} headingLevel={2}>
      <Tooltip label={t('component.placeholder.alwaysHighlight.tooltip')}>
        <Checkbox
          name="always-highlight-placeholders-checkbox"
          data-cy="always-highlight-placeholders"
          label={t('component.placeholder.alwaysHighlight')}
          icon="@zelvan/EyeOpen"
          checked={editor.getSettingBool('alwaysHighlightPlaceholders')}
          onChange={(isOn) => editor.setSettingBool('alwaysHighlightPlaceholders', isOn)}
        />
      </Tooltip>
    </Section>
  )
})

interface GroupProps extends BlockSubject {
  readonly group: ShownSettingGroup
  readonly change: Change
}

const PlaceholderGroupSection = followsDesign<GroupProps>(function PlaceholderGroupSection({
  engine: { block: api },
  group: { name, label, description, settings },
  block,
  change,
}) {
  const t = useTranslate()
  // With 1 of 3 settings on, the group's checkbox is indeterminate, and with 3 of 3 it is checked.
  // An empty group has 0 of 0, which counts as all on and not as indeterminate.
  const count = settings.filter((setting) => setting.get(api, block)).length
  const isAllOn = count === settings.length
  return (
    <Section
      title={t(label)}
      headingLevel={2}
      headingAreaRight={
        <Checkbox
          name={`enable-all-${name}-checkbox`}
          label={t(description)}
          hideLabel
          className={styles.all}
          checked={isAllOn}
          indeterminate={count > 0 && !isAllOn}
          onChange={(isOn) => change(settings, isOn)}
        />
      }
    >
      {settings.length > 0 && (
        <CheckboxList>
          {settings.map((setting) => (
            <CheckboxList.Item key={setting.name} className={setting.isIndented ? styles.indented : undefined}>
              <Tooltip label={t(setting.tooltip)}>
                <Checkbox
                  name={`enable-${setting.name}-checkbox`}
                  label={t(setting.label)}
                  icon={setting.icon}
                  checked={setting.get(api, block)}
                  isDisabled={setting.isDisabled?.(api, block)}
                  onChange={(isOn) => change([setting], isOn)}
                />
              </Tooltip>
            </CheckboxList.Item>
          ))}
        </CheckboxList>
      )}
    </Section>
  )
})
