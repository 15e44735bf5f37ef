import type { Color } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { DesignUnit } from 'editor-kit/module'
import { defaultPrintMarkOptions } from 'editor-kit/ui/controller'
import { bleedMarginForUnit } from 'editor-kit/ui/design-rules'
import type { EditorObject, PageManager, PageSides, PrintMarkSettings } from 'editor-kit/ui/editor-context'
import { sideNames } from '../fields'
import { isRectangularPage } from '../guides/isRectangularPage'

export const printSetupPanelId = '//zv.zelvan.panel/inspector/printSetup'

/** What the editor offers of the print setup. */
export function printFeatures({ feature }: Pick<EditorObject, 'feature'>) {
  const isOn = (name: string) => feature.isEnabled(`zv.zelvan.page.${name}`)
  const [bleed, crop, registration] = [isOn('bleedMargin'), isOn('printMarks.crop'), isOn('printMarks.registration')]
  return { bleed, crop, registration, marks: crop || registration, any: bleed || crop || registration }
}

/** The bleed of all pages, as the first one has it. */
interface Bleed {
  readonly isEnabled: boolean
  readonly sides: PageSides
  readonly color: Color
  /** Of a page with a shape of its own, no side can be told from another. */
  readonly isShaped: boolean
  /** It grows with the page. */
  readonly isScaled: boolean
}

export function readBleed(engine: TrelvoEngine, pages: PageManager): Bleed {
  const { block, editor } = engine
  return {
    isEnabled: pages.getBleedMarginEnabled(),
    sides: pages.getBleedMargins(),
    color: editor.getSettingColor('page/marginFillColor'),
    isShaped: pages.getPages().some((page) => !isRectangularPage(engine, page)),
    isScaled: pages
      .getPages()
      .some((page) => block.getBool(page, 'page/marginEnabled') && block.getFloat(page, 'page/marginScale') > 1),
  }
}

/** The engine keeps lengths in 32 bits. */
export function isUsualBleed({ isEnabled, sides }: Pick<Bleed, 'isEnabled' | 'sides'>, unit: DesignUnit): boolean {
  const usual = Math.fround(bleedMarginForUnit(unit).defaultBleedMargin)
  return !isEnabled && sideNames.every((side) => Math.fround(sides[side]) === usual)
}

const markSettings = ['enabled', 'cropMarks', 'registrationMarks', 'offset', 'length', 'weight'] as const

export const areUsualMarks = (marks: PrintMarkSettings): boolean =>
  markSettings.every((name) => marks[name] === defaultPrintMarkOptions[name])

/** Marks that are not offered are never left on, and whoever switches marks on gets at least one kind. */
export function switchPrintMarks(
  { cropMarks, registrationMarks }: PrintMarkSettings,
  isOffered: { readonly crop: boolean; readonly registration: boolean },
  enabled: boolean,
): Pick<PrintMarkSettings, 'enabled' | 'cropMarks' | 'registrationMarks'> {
  const registration = registrationMarks && isOffered.registration
  return {
    enabled,
    cropMarks: isOffered.crop && (cropMarks || (enabled && !registration)),
    registrationMarks: registration,
  }
}
