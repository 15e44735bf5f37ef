/** What a standard asks of a file. */
export interface Standard {
  readonly name: StandardName
  /** Of PDF. */
  readonly version: string
  /** How the file says what it is, in its document information. */
  readonly marks: Readonly<Record<string, string>>
  /** Whether colours may be those of a screen, if they say how they look. */
  readonly takesScreenColors: boolean
  readonly allowsTransparency: boolean
}

type StandardName = 'PDF/X-1a' | 'PDF/X-3' | 'PDF/X-4'

/** The editions of 2001, 2002 and 2010, which presses have taken the longest. */
export const standards: Readonly<Record<StandardName, Standard>> = {
  'PDF/X-1a': {
    name: 'PDF/X-1a',
    version: '1.3',
    marks: { GTS_PDFXVersion: 'PDF/X-1:2001', GTS_PDFXConformance: 'PDF/X-1a:2001' },
    takesScreenColors: false,
    allowsTransparency: false,
  },
  'PDF/X-3': {
    name: 'PDF/X-3',
    version: '1.3',
    marks: { GTS_PDFXVersion: 'PDF/X-3:2002' },
    takesScreenColors: true,
    allowsTransparency: false,
  },
  'PDF/X-4': {
    name: 'PDF/X-4',
    version: '1.6',
    marks: { GTS_PDFXVersion: 'PDF/X-4' },
    takesScreenColors: true,
    allowsTransparency: true,
  },
}
