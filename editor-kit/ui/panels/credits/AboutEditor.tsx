/*
 * Draws a row of two buttons, one opening the documentation in a new window, the other showing or
 * hiding the credits.
 */
import { makerAddresses } from 'editor-kit/engine'
import { Button, SectionRow } from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import { useState } from 'react'
import { Credits } from './Credits'
import { openAddress } from './openAddress'

/** The ways to the kit's documentation and to those who made it. */
export function AboutEditor() {
  const t = useTranslate()
  // The button toggles this, but onClose sets it to false, so closing twice can't open the dialog
  // again.
  const [showsCredits, setShowsCredits] = useState(false)
  return (
    <SectionRow>
      <Button name="documentation" variant="plain" centered onClick={() => openAddress(makerAddresses.documentation)}>
        {t('component.settingsPanel.documentation')}
      </Button>
      <Button name="credits" variant="plain" centered onClick={() => setShowsCredits(!showsCredits)}>
        {t('component.settingsPanel.credits')}
      </Button>
      <Credits show={showsCredits} onClose={() => setShowsCredits(false)} />
    </SectionRow>
  )
}
