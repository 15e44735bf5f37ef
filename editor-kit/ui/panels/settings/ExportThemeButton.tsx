/*
 * Offers a button that turns the container's current theme into CSS and shows the text in a dialog
 * for copying. The text is generated on each click, so it reflects the theme of that moment and
 * doesn't follow later changes while the dialog is open.
 */
import {
  Button,
  Dialog,
  GenericLabel,
  Heading,
  OverlayPortal,
  SectionRow,
  TextAreaField,
} from 'editor-kit/ui/design-system'
import { useEditorContainer } from 'editor-kit/ui/editor-context'
import { useTranslate } from 'editor-kit/ui/translations'
import { useState } from 'react'
import styles from './ExportThemeButton.module.css'
import rowStyles from './SettingRow.module.css'
import { themeAsCss } from './themeAsCss'

/** Shows the theme as styles that a host can take over into its own page. */
export function ExportThemeButton() {
  const t = useTranslate()
  const container = useEditorContainer()
  // Doubles as the dialog's open state: a click on the button fills it and closing clears it.
  // There is no separate flag that could disagree with the text.
  const [css, setCss] = useState('')
  const title = t('component.themeSelect.dialog')
  // The text field is read-only and answers any write with the present text, so the shown CSS can
  // be selected but not altered.
  return (
    <SectionRow className={rowStyles.row}>
      <GenericLabel>{'\u00a0'}</GenericLabel>
      <Button name="themeExport" color="accent" centered onClick={() => setCss(themeAsCss(container))}>
        {t('component.themeSelect.generate')}
      </Button>
      <OverlayPortal>
        <Dialog
          show={css !== ''}
          aria-label={t('component.themeSelect.dialog.description')}
          footer={
            <Dialog.Footer>
              <Button name={t('common.close')} aria-label={t('common.close')} onClick={() => setCss('')}>
                {t('common.close')}
              </Button>
            </Dialog.Footer>
          }
        >
          <Heading level={1} multiline>
            {title}
          </Heading>
          <TextAreaField
            value={css}
            onWrite={() => css}
            className={styles.css}
            inputProps={{ 'aria-label': title, readOnly: true, spellCheck: false }}
          />
        </Dialog>
      </OverlayPortal>
    </SectionRow>
  )
}
