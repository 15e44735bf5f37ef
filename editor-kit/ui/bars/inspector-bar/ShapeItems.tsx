/*
 * Holds two bar items for shapes: a popover with the settings of one block's shape, and a menu
 * that combines several blocks into one. The first gets its block and shape from `findSubject`, by
 * way of `selectionControl`. The second takes its operations, the function that runs them and the
 * state of the error dialog from `useBooleanOperations`.
 */
import { isPageBlock } from 'editor-kit/ui/design-rules'
import { Button, Menu, Popover } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { BarPopover, type ControlProps, followsDesign, selectionControl } from 'editor-kit/ui/frame'
import {
  BooleanOperationsErrorDialog,
  ShapeRows,
  type ShapeSubject,
  selectedShape,
  shapeOffers,
  useBooleanOperations,
} from 'editor-kit/ui/inspector'
import { useTranslate } from 'editor-kit/ui/translations'

/** The outline of the selected block. Pages have theirs in the inspector alone. */
export const ShapeOptions = selectionControl<ShapeSubject>({
  // A page gives undefined just as a missing shape does, so both count as having no subject.
  findSubject: (context) => {
    const subject = selectedShape(context)
    return subject && !isPageBlock(context.engine, subject.block) ? subject : undefined
  },
  scope: 'shape/change',
  Control: followsDesign<ShapeSubject & ControlProps>(function ShapeOptions({ engine, block, shape, isDisabled }) {
    const t = useTranslate()
    const trelvo = useEditorSDK()
    const { replacing, editing } = shapeOffers(trelvo, engine, { block, shape })
    // Replacing, editing or the options feature is each enough to keep the button; it goes away
    // when all three are off.
    if (!replacing && !editing && !trelvo.feature.isEnabled('zv.zelvan.shape.options', { engine })) return null
    return (
      <BarPopover
        name="shapeOptions"
        icon="@zelvan/Shapes"
        label={t('input.shape')}
        tooltip={t('input.shape.options')}
        isDisabled={isDisabled}
      >
        {(close) => <ShapeRows block={block} shape={shape} onLeave={close} />}
      </BarPopover>
    )
  }),
})

/** Makes one shape of the selected ones, and goes on with that. */
export const CombineOptions = followsDesign(function CombineOptions({ engine }) {
  const t = useTranslate()
  // Whatever is left in `dialog` goes to the error dialog as it is. That dialog is rendered
  // outside the condition on `operations`, so it stays mounted when the list runs empty.
  const { operations, combine, ...dialog } = useBooleanOperations(engine)
  return (
    <>
      {operations.length > 0 && (
        <Popover placement="bottom" noContentPadding>
          {(trigger) => (
            <Button {...trigger} name="booleanOperationsOptions" icon="@zelvan/BooleanExclude" variant="plain">
              {t('input.booleanoperations')}
            </Button>
          )}
          {({ closePopover }) => (
            <Menu.Container>
              {operations.map(({ operation, label, icon }) => (
                <Button
                  key={operation}
                  name={operation}
                  icon={icon}
                  variant="plain"
                  onClick={() => {
                    // Closed first, because combining changes the selection, and a new one without
                    // operations takes this popover off the bar.
                    closePopover()
                    combine(operation, { selectAfter: true })
                  }}
                >
                  {t(label)}
                </Button>
              ))}
            </Menu.Container>
          )}
        </Popover>
      )}
      <BooleanOperationsErrorDialog {...dialog} />
    </>
  )
})
