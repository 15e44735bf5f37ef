/*
 * Lets a page format be drafted and then applies it to the target pages in one go. The draft
 * starts from what readFormat finds on the pages, and the fields replace it through stage. The
 * button, Enter in a text field and a commit by key in the unit fields all lead to the same apply,
 * which hands the draft to applyFormat. When the change is announced as
 * 'action.page.changeFormat', the draft starts over from the pages.
 */
import { sceneOf, type TrelvoEngine } from 'editor-kit/engine'
import type { DesignUnit } from 'editor-kit/module'
import { convertDesignUnit, isLegacyVideoMode } from 'editor-kit/ui/design-rules'
import {
  Button,
  getDeepActiveElement,
  isTextEntryElement,
  reportUncaughtError,
  SectionRow,
  Tooltip,
  useKeyboardShortcuts,
} from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { followsDesign, InspectorSection, useLegacySceneModeChecks, useUIEventListener } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { type RefObject, useEffect, useRef, useState } from 'react'
import { applyFormat } from './changeFormat'
import { PageDimensionsInput, UnitFields } from './FormatFields'
import { type FormatTargets, isSameFormat, lowestResolution, type PageFormat, readFormat } from './pageFormat'

interface PageSizeFormProps {
  readonly targets: FormatTargets
}

/** Size, unit and resolution of pages. They are written here first and applied together. */
export const PageSizeForm = followsDesign<PageSizeFormProps>(function PageSizeForm({ engine, targets }) {
  const t = useTranslate()
  const place = { trelvo: useEditorSDK(), facade: useEngineFacade() }
  const hasLegacyChecks = useLegacySceneModeChecks()
  const { block, scene } = engine
  const root = sceneOf(engine)
  // A side on which the pages differ is undefined: pages of 800 by 600 and 500 by 600 give no
  // width and a height of 600.
  const present = readFormat(engine, root, targets.pages)
  const [format, stage] = useStagedFormat(present, root)

  // The error for a locked page is thrown before the change is announced, so the draft then stays
  // as written and can be applied again.
  const apply = () => {
    applyFormat(place, targets, format.current).catch(reportUncaughtError)
  }
  const content = useRef<HTMLDivElement>(null)
  useEnterInTexts(content, apply)

  // Unit and resolution belong to the whole scene, so they are not offered when only some of
  // several pages are targets. If the design has a single page, selecting it does not hide them.
  const hasUnits =
    !isLegacyVideoMode(scene.getMode(), hasLegacyChecks) && !(targets.isSelection && scene.getPages().length > 1)
  const applyLabel = t('component.pageResizePanel.apply')
  return (
    <div ref={content}>
      <InspectorSection>
        <PageDimensionsInput
          format={format.current}
          onChange={stage}
          areLinked={block.getBool(root, 'scene/aspectRatioLock')}
          setLinked={(areLinked) => block.setBool(root, 'scene/aspectRatioLock', areLinked)}
          isMixed={present.width === undefined || present.height === undefined}
        />
        {hasUnits && (
          <UnitFields
            format={format.current}
            onChange={(changed) => stage({ ...format.current, ...changed })}
            hasFontSizeUnit={place.trelvo.feature.isEnabled('zv.zelvan.scene.fontSizeUnit')}
            lowestDpi={lowestDpi(engine, targets, present.unit, format.current)}
            onKeyboardCommit={(key) => {
              // The pages are read again here, since they may have changed after the last drawing.
              // Enter on a format that they already have applies nothing.
              const now = readFormat(engine, root, targets.pages)
              if (key === 'Enter' && !isSameFormat(format.current, now)) apply()
            }}
          />
        )}
        <SectionRow>
          <Tooltip label={applyLabel}>
            <Button
              name={applyLabel}
              data-cy="apply-page-format"
              variant="regular"
              color="accent"
              activeStateStyle="pill"
              centered
              onClick={apply}
            >
              {applyLabel}
            </Button>
          </Tooltip>
        </SectionRow>
      </InspectorSection>
    </div>
  )
})

/** Pages that differ keep their sides: the shortest of them counts. */
function lowestDpi({ block }: TrelvoEngine, { pages }: FormatTargets, presentUnit: DesignUnit, format: PageFormat) {
  const { unit, dpi, pixelScale } = format
  // Frames are measured in the present unit while the draft may already be in another, so the
  // shortest is converted first. Pages 720 and 1080 pixels wide, drafted in inches at 72 dpi,
  // count as 10 inches.
  const shortest = (lengths: readonly number[]) =>
    convertDesignUnit(presentUnit, unit, Math.min(...lengths), dpi, pixelScale)
  return lowestResolution(
    unit,
    format.width ?? shortest(pages.map((page) => block.getFrameWidth(page))),
    format.height ?? shortest(pages.map((page) => block.getFrameHeight(page))),
  )
}

/** These apply the format themselves once they hold what was typed. */
const committingFields = ['pages-dpi', 'pages-pixel-scale']

function useEnterInTexts(content: RefObject<HTMLElement | null>, apply: () => void) {
  useKeyboardShortcuts({
    keys: 'Enter',
    description: 'Apply the page format',
    // The key is claimed only while the focus is in a text field of this form. Elsewhere on the
    // page, and on the form's own buttons, Enter keeps its usual meaning.
    when() {
      const focused = getDeepActiveElement()
      if (!focused || !content.current?.contains(focused)) return false
      return isTextEntryElement(focused) && !committingFields.includes(focused.id)
    },
    run: apply,
  })
}

/**
 * What has been written so far. It can be read as soon as it is staged, since a key may write and apply in one go, and begins anew
 * when the pages get another format.
 */
function useStagedFormat(present: PageFormat, root: number) {
  // The ref is what gets read, and the state beside it exists only to cause a new drawing.
  const staged = useRef(present)
  const [, draw] = useState(present)
  const stage = (format: PageFormat) => {
    staged.current = format
    draw(format)
  }
  // Since begin reads this ref, it takes the format of the last drawing, whichever drawing begin
  // itself came from.
  const latest = useRef(present)
  latest.current = present
  const begin = () => stage(latest.current)
  // biome-ignore lint/correctness/useExhaustiveDependencies: whatever of the format has changed, the form begins anew.
  useEffect(begin, [root, ...Object.values(present)])
  // The effect above compares values and stays quiet when a change leaves them equal. The event
  // makes the draft start over in that case too.
  useUIEventListener('action.page.changeFormat', begin)
  return [staged, stage] as const
}
