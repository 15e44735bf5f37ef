/*
 * Renders one button in a real browser and checks that its label follows the translator without
 * being rendered again from outside. The label changes first by language and then by a new text
 * within the same language, which covers both events that the hook listens to.
 */
import { createRoot } from 'react-dom/client'
import { I18nextProvider } from 'react-i18next'
import { expect, it } from 'vitest'
import { createTranslator } from './createTranslator'
import { I18nAPI } from './I18nAPI'
import { useTranslate } from './translate'

function CloseButton() {
  return <button type="button">{useTranslate()('common.close')}</button>
}

it('shows another language and new texts as they come', async () => {
  const translator = await createTranslator()
  const place = document.createElement('div')
  const root = createRoot(place)
  root.render(
    <I18nextProvider i18n={translator}>
      <CloseButton />
    </I18nextProvider>,
  )
  await expect.poll(() => place.textContent).toBe('Close')
  translator.changeLanguage('de')
  await expect.poll(() => place.textContent).toBe('Schließen')
  // The language stays German here, so only the event for added texts can bring the new label.
  new I18nAPI({ locale: 'de' }, translator).setTranslations({ de: { 'common.close': 'Zu' } })
  await expect.poll(() => place.textContent).toBe('Zu')
  root.unmount()
})
