/*
 * Draws an on and an off button for clipping what reaches over the edges of pages. A click writes
 * the choice to the page manager and to local state, which marks the active button.
 */
import { Button, joinLabels, LabeledGroup, SectionRow } from 'editor-kit/ui/design-system'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { PropertyToggleGap } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useState } from 'react'

const choices = [
  { name: 'enableClipContent', isClipped: true, text: 'common.on', description: 'input.clipContent.on.description' },
  {
    name: 'disableClipContent',
    isClipped: false,
    text: 'common.off',
    description: 'input.clipContent.off.description',
  },
] as const

/** Whether one sees what lies over the edges of pages. */
export function ClipContent() {
  const t = useTranslate()
  const pages = useEngineFacade().getPageManager()
  // Read from the page manager once, when mounted; afterwards the clicks keep it up to date.
  const [clips, setClips] = useState(() => pages.getClipContent())
  return (
    <SectionRow>
      <LabeledGroup label={t('input.clipContent')}>
        {choices.map(({ name, isClipped, text, description }) => (
          <Button
            key={name}
            name={name}
            aria-label={joinLabels(t(text), t(description))}
            centered
            isActive={clips === isClipped}
            onClick={() => {
              // Both calls are needed: the first changes the setting itself, the second makes the
              // buttons redraw.
              pages.setClipContent(isClipped)
              setClips(isClipped)
            }}
          >
            {t(text)}
          </Button>
        ))}
      </LabeledGroup>
      <PropertyToggleGap />
    </SectionRow>
  )
}
