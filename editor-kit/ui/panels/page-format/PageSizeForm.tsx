import type { TrelvoEngine } from 'editor-kit/engine'
import { convertDesignUnit, isLegacyVideoMode } from 'editor-kit/ui/design-rules'
import {
  Button,
  getDeepActiveElement,
  isTextEntryElement,
  reportUncaughtError,
  SectionRow,
  Separator,
  Tooltip,
  useKeyboardShortcuts,
} from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { followsDesign, InspectorSection, useLegacySceneModeChecks, useUIEventListener } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useEffect, useRef, useState } from 'react'
import { applyFormat } from './changeFormat'
import {
  designUnits,
  fontSizeUnits,
  PageDimensionsInput,
  PixelScaleInput,
  ResolutionInput,
  UnitSelect,
} from './FormatFields'
import { type FormatTargets, isSameFormat, lowestResolution, type PageFormat, readFormat, withUnit } from './pageFormat'

interface PageSizeFormProps {
  readonly engine: TrelvoEngine
  readonly targets: FormatTargets
}

/** These apply the format themselves once they hold what was typed. */
const committingFields = ['pages-dpi', 'pages-pixel-scale']

/** Size, unit and resolution of pages. They are written here first and applied together. */
export const PageSizeForm = followsDesign(function PageSizeForm({ engine, targets }: PageSizeFormProps) {
  const t = useTranslate()
  const place = { trelvo: useEditorSDK(), facade: useEngineFacade() }
  const hasLegacyChecks = useLegacySceneModeChecks()
  const content = useRef<HTMLDivElement>(null)
  const { block, scene } = engine
  const root = scene.get()!
  const present = readFormat(engine, root, targets.pages)
  const [format, stage] = useStagedFormat(present, root)

  const apply = () => applyFormat(place, targets, format.current)
  const applyOnEnter = (key: string) => {
    const now = readFormat(engine, root, targets.pages)
    if (key === 'Enter' && !isSameFormat(format.current, now)) apply().catch(reportUncaughtError)
  }
  useKeyboardShortcuts({
    keys: 'Enter',
    description: 'Apply the page format',
    when() {
      const focused = getDeepActiveElement()
      return (
        !!content.current?.contains(focused) && isTextEntryElement(focused) && !committingFields.includes(focused!.id)
      )
    },
    run: () => void apply().catch(reportUncaughtError),
  })

  const { unit, fontSizeUnit, dpi, pixelScale, width, height } = format.current
  const hasUnits =
    !isLegacyVideoMode(scene.getMode(), hasLegacyChecks) && !(targets.isSelection && scene.getPages().length > 1)
  const shortest = (lengths: readonly number[]) =>
    convertDesignUnit(present.unit, unit, Math.min(...lengths), dpi, pixelScale)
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
          <>
            <SectionRow>
              <Separator />
            </SectionRow>
            <UnitSelect
              name="DesignUnitSelect"
              label="common.unit"
              tooltip="input.unit.tooltip"
              units={designUnits}
              value={unit}
              onChange={(next) => stage(withUnit(format.current, next))}
            />
            {place.trelvo.feature.isEnabled('zv.zelvan.scene.fontSizeUnit') && (
              <UnitSelect
                name="FontSizeUnitSelect"
                label="common.fontSizeUnit"
                tooltip="input.fontSizeUnit.tooltip"
                units={fontSizeUnits}
                value={fontSizeUnit}
                onChange={(next) => stage({ ...format.current, fontSizeUnit: next })}
              />
            )}
            {unit === 'Pixel' ? (
              <PixelScaleInput
                value={pixelScale}
                onChange={(next) => stage({ ...format.current, pixelScale: next })}
                onKeyboardCommit={applyOnEnter}
              />
            ) : (
              <ResolutionInput
                value={dpi}
                lowest={lowestResolution(
                  unit,
                  width ?? shortest(targets.pages.map((page) => block.getFrameWidth(page))),
                  height ?? shortest(targets.pages.map((page) => block.getFrameHeight(page))),
                )}
                onChange={(next) => stage({ ...format.current, dpi: next })}
                onKeyboardCommit={applyOnEnter}
              />
            )}
          </>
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
              onClick={() => {
                apply().catch(reportUncaughtError)
              }}
            >
              {applyLabel}
            </Button>
          </Tooltip>
        </SectionRow>
      </InspectorSection>
    </div>
  )
})

/**
 * What has been written so far. It can be read as soon as it is staged, since a key may write and apply in one go, and begins anew
 * when the pages get another format.
 */
function useStagedFormat(present: PageFormat, root: number) {
  const staged = useRef(present)
  const [, draw] = useState(present)
  const stage = (format: PageFormat) => {
    staged.current = format
    draw(format)
  }
  const latest = useRef(present)
  latest.current = present
  const begin = () => stage(latest.current)
  useEffect(begin, [root, ...Object.values(present)])
  useUIEventListener('action.page.changeFormat', begin)
  return [staged, stage] as const
}
