import type { DesignUnit } from 'editor-kit/module'
import { convertLengthUnit } from 'editor-kit/ui/design-rules'
import type { PrintMarkExportOptions, PrintMarkSettings } from 'editor-kit/ui/editor-context'

export const defaultPrintMarkOptions: PrintMarkSettings = { enabled: false, cropMarks: true, registrationMarks: false }

export const printMarkDefaultsByUnit = {
  Millimeter: { offset: 2, length: 5 },
  Inch: { offset: 0.1, length: 0.25 },
  Pixel: { offset: 8, length: 20 },
} as const satisfies Record<DesignUnit, { readonly offset: number; readonly length: number }>

const defaultWeight = 0.25

/** The unit of a scene's lengths, and its pixels per inch. */
export interface SceneMeasure {
  readonly unit: DesignUnit
  readonly dpi: number
}

/** A stored length in the scene's measure of now. */
const inScene = (length: number | undefined, stored: PrintMarkSettings, { unit, dpi }: SceneMeasure) =>
  length === undefined ? undefined : convertLengthUnit(length, stored.unit, unit, stored.dpi ?? dpi, dpi)

/** New lengths are given in the scene's unit, which the stored ones then follow. */
export function changePrintMarks(
  settings: PrintMarkSettings,
  changes: Partial<PrintMarkSettings>,
  scene: SceneMeasure | undefined,
): PrintMarkSettings {
  if (!scene || !('offset' in changes || 'length' in changes)) return { ...settings, ...changes }
  return {
    ...settings,
    offset: inScene(settings.offset, settings, scene),
    length: inScene(settings.length, settings, scene),
    ...changes,
    unit: scene.unit,
    dpi: scene.dpi,
  }
}

/** Their lengths in the scene's unit, and the width of their lines in points. */
export function printMarkValues(settings: PrintMarkSettings, scene: SceneMeasure) {
  const usual = printMarkDefaultsByUnit[scene.unit]
  return {
    offset: inScene(settings.offset, settings, scene) ?? usual.offset,
    length: inScene(settings.length, settings, scene) ?? usual.length,
    weight: settings.weight ?? defaultWeight,
  }
}

export function printMarksForExport(
  settings: PrintMarkSettings,
  scene: SceneMeasure | undefined,
): PrintMarkExportOptions {
  if (!settings.enabled || !scene) return {}
  const { offset, length, weight } = printMarkValues(settings, scene)
  return {
    exportPdfWithCropMarks: settings.cropMarks,
    exportPdfWithRegistrationMarks: settings.registrationMarks,
    printMarkOffset: offset,
    cropMarkLength: length,
    printMarkWidth: weight,
  }
}
