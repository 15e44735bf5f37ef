/*
 * Joins the parts of trimming into one inspector: a control that leads to it, a panel with the
 * numbers and a bar with the strip. In a bar the control switches the edit mode, elsewhere it
 * opens or closes the panel. One shared rule finds the subject and decides whether it may be
 * changed, so the control, the panel and the trim bar agree on what is trimmed. The panel is also
 * tied to the edit mode through `TrimMode`, which draws nothing.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { mayChangeMedium } from 'editor-kit/ui/clips'
import { formatDuration } from 'editor-kit/ui/design-rules'
import { Button, Field, SectionRow } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  type ControlProps,
  followsDesign,
  inspectorFamily,
  Panel,
  PropertyToggleGap,
  selectionControl,
  useModePanel,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { TrimControls } from './TrimControls'
import { TrimSubInspector } from './TrimSubInspector'
import { findTrimmed, isTrimDisabled, type TrimSubject } from './trimTarget'
import { useTrim } from './useTrim'

const panelId = '//zv.zelvan.panel/inspector/trim'

/**
 * Used for the family as well as for `InBarInspector`, which would otherwise need the same
 * conditions twice.
 */
const rule = {
  findSubject: findTrimmed,
  // Permission is asked for the clip, not for `block`, which for a video is the fill inside it.
  isAllowed: (api: TrelvoEngine['block'], { selectedBlock }: TrimSubject) => mayChangeMedium(api, selectedBlock),
}

const family = inspectorFamily<TrimSubject>({
  ...rule,
  Control: followsDesign<TrimSubject & ControlProps>(function TrimControl({ engine, ...props }) {
    const t = useTranslate()
    const { ui } = useEditorSDK()
    const { editor } = engine
    // The control only shows the length, so it takes `useTrim` without the undo handling of
    // `useTrimEdit`.
    const { trimLength } = useTrim(props.block)
    const label = t('common.trim')
    // Disabled also while the medium is loading, has no duration or has its fill switched off,
    // since its times would then be 0 or of no use.
    const isDisabled = props.isDisabled || isTrimDisabled(engine, props)
    if (props.inBar) {
      return (
        <Button
          name="inspectorbar-trim"
          data-cy="trim"
          variant="plain"
          icon="@zelvan/TrimMedia"
          isDisabled={isDisabled}
          onClick={() => {
            props.onClick?.()
            // A second press leaves the mode again. Any mode other than `Trim` leads into it, and
            // the way back is always to `Transform`, whatever mode came before.
            editor.setEditMode(editor.getEditMode() === 'Trim' ? 'Transform' : 'Trim')
          }}
        >
          {label}
        </Button>
      )
    }
    return (
      <SectionRow>
        <Field name="trim" label={label} isDisabled={isDisabled}>
          <Field.Control>
            <Button
              data-cy="trim"
              icon="@zelvan/TrimMedia"
              trailingIcon="@zelvan/ChevronRight"
              isActive={ui.isPanelOpen(panelId)}
              activeStateStyle="outline"
              isDisabled={isDisabled}
              onClick={() => (ui.isPanelOpen(panelId) ? ui.closePanel(panelId) : ui.openPanel(panelId))}
            >
              {formatDuration(trimLength, true).timeString}
            </Button>
          </Field.Control>
        </Field>
        <PropertyToggleGap />
      </SectionRow>
    )
  }),
  PanelContent: followsDesign<TrimSubject>(function TrimPanelContent({ engine, ...subject }) {
    const t = useTranslate()
    // The content gets the subject alone, without an `isDisabled`, so it works out both conditions
    // itself.
    const isDisabled = !rule.isAllowed(engine.block, subject) || isTrimDisabled(engine, subject)
    return (
      <>
        <Panel.Header>
          <Panel.Title>{t('common.trim')}</Panel.Title>
        </Panel.Header>
        <Panel.Content>
          <TrimSubInspector {...subject} isDisabled={isDisabled} />
        </Panel.Content>
      </>
    )
  }),
  panel: { id: panelId, group: null, 'data-cy': 'trim-subinspector-panel' },
})

/** Stands while there is something to trim. */
const TrimMode = followsDesign(function TrimMode() {
  const { ui } = useEditorSDK()
  // The hook is in a component of its own so that the guard in `Panel` can mount it with a subject
  // and remove it without one; a hook can't be called conditionally. Outside the advanced view the
  // panel doesn't open by itself with the mode.
  useModePanel({ mode: 'Trim', panelId, opensItself: ui.getView() === 'advanced' })
  return null
})

/** Which stretch of a video or sound its clip plays. */
export const TrimInspector = {
  ...family,
  InBarInspector: selectionControl<TrimSubject>({ ...rule, Control: TrimControls }),
  // The guard surrounds only `TrimMode`; the family's panel stands beside it.
  Panel: () => (
    <>
      <family.SupportGuard>{() => <TrimMode />}</family.SupportGuard>
      <family.Panel />
    </>
  ),
}
