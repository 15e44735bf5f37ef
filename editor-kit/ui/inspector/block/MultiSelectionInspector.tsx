/*
 * Stacks the sections that make sense for more than one block: aligning and arranging, boolean
 * operations, grouping, and a notice below them. `InspectorContent` mounts it once a second block
 * is selected and passes no blocks along, so the parts inside have to find the selection on their
 * own. Position and grouping are checked against their features here, while
 * `BooleanOperationsSection` is mounted without a check.
 */
import { Icon, SectionRow } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { AlignAndArrangeSectionRow, followsDesign, GroupButton, InspectorSection } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { BooleanOperationsSection } from '../shape'
import styles from './MultiSelectionInspector.module.css'

/** What can be done with several elements at once. */
export const MultiSelectionInspector = followsDesign(function MultiSelectionInspector() {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  return (
    <div>
      {feature.isEnabled('zv.zelvan.position') && (
        <InspectorSection title={t('input.layer')}>
          <AlignAndArrangeSectionRow />
        </InspectorSection>
      )}
      <BooleanOperationsSection />
      {feature.isEnabled('zv.zelvan.group') && (
        <InspectorSection title={t('input.selection')}>
          <SectionRow>
            <GroupButton variant="regular" centered />
          </SectionRow>
        </InspectorSection>
      )}
      <div className={styles.notice}>
        <Icon icon="@zelvan/MultiSelection" iconSize="large" />
        <p>{t('input.multiSelection.notice')}</p>
      </div>
    </div>
  )
})
