/*
 * Shows a button for each operation that the hook offers for combining shapes, and the dialog for
 * a combination that was refused. What is possible and what went wrong are both decided in the
 * hook, which this only displays.
 */
import { Button, SectionRow, Tooltip } from 'editor-kit/ui/design-system'
import { followsDesign, InspectorSection } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { BooleanOperationsErrorDialog } from './BooleanOperationsErrorDialog'
import { useBooleanOperations } from './useBooleanOperations'

/** Makes one shape of several. */
export const BooleanOperationsSection = followsDesign(function BooleanOperationsSection({ engine }) {
  const t = useTranslate()
  // Whatever the hook returns besides these two goes to the dialog as its props. The dialog stands
  // outside the condition on `operations`, so a refusal can still be read and dismissed when no
  // operation is on offer any more.
  const { operations, combine, ...dialog } = useBooleanOperations(engine)
  return (
    <>
      {operations.length > 0 && (
        <InspectorSection title={t('input.booleanoperations')}>
          <SectionRow>
            {operations.map(({ operation, label, icon }) => (
              <Tooltip key={operation} label={t(label)}>
                <Button
                  name={operation}
                  aria-label={t(label)}
                  icon={icon}
                  centered
                  onClick={() => combine(operation)}
                />
              </Tooltip>
            ))}
          </SectionRow>
        </InspectorSection>
      )}
      <BooleanOperationsErrorDialog {...dialog} />
    </>
  )
})
