/** Print files: PDFs made into PDF/X, pages of a design exported as PDF/X with their bleed, and checks. */
export { checkPDFX, convertToPDFX, convertToPDFX3 } from './convertToPDFX'
export { exportPDFX, type PDFXExportOptions, type PrintedEngine } from './exportPDFX'
export { type LogEntry, Logger, type LogLevel } from './Logger'
export type { PDFXOptions } from './PDFXOptions'
