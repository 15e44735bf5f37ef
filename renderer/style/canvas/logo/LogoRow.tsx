/*
 * Draws the logo that suits the scheme, at a height that depends on its stated size, its
 * proportions and the width of the column. The proportions are known only once the image has
 * loaded: its load handler stores them, and the next render computes the height anew. A second
 * path watches for a changed size, scrolls the row into view if the sheet follows edits, and
 * flashes the space around the logo for a moment.
 */
import { useLayoutEffect, useRef, useState } from 'react'
import type { StyleLogo } from 'renderer/bridge'
import { useMediaQuery } from 'renderer/interface'
import { brandFileUrl } from 'renderer/rules'
import { logoForScheme, logoInScheme, shortNumber } from '../../document'
import { bringIntoSight } from '../sheet/bringIntoSight'
import { type Drawing, useSheet } from '../sheet/SheetContext'
import { SheetRow } from '../sheet/SheetRow'
import { unitCalc } from '../texts/detailCss'
import { Logomark } from './Logomark'
import { logoHeight } from './logoHeight'
import { StyleLogoImage } from './StyleLogoImage'

/**
 * Milliseconds.
 */
const flashTime = 600

export function LogoRow({ drawing: { document, scheme } }: { readonly drawing: Drawing }) {
  const { styleId, relations, columnUnits, logoFile } = useSheet()
  const logo = logoForScheme(document, scheme)
  const [measured, setMeasured] = useState<{ readonly file: string; readonly aspect: number }>()
  const [space, isFlashing] = useNoticedSize(logo)
  // Comes after the hooks, since React needs them in the same order at every render, with or
  // without a logo.
  if (!logo) return null
  const { file, size, mono, currentColor, ink } = logo
  // A measurement counts only for the file it was taken from, and only while the sheet names that
  // file too. Otherwise logoHeight works without proportions: a logo of no stated size then gets
  // 1.6. With size 2, aspect 10 and 15 column units, the height is min(2, 15 / 10) = 1.5.
  const aspect = measured?.file === file && file === logoFile ? measured.aspect : undefined
  const src = brandFileUrl(styleId, file)
  const measure = ({ naturalWidth, naturalHeight }: HTMLImageElement) => {
    // An image may report 0 for a side; dividing by it would give a useless aspect.
    if (naturalWidth && naturalHeight) setMeasured({ file, aspect: naturalWidth / naturalHeight })
  }
  const { logos, aspect: shape } = document.logo
  const look = logoInScheme(document, logo, scheme)
  return (
    <SheetRow
      id="logo"
      part="logo"
      target={{ kind: 'logo' }}
      label={`${logos.length > 1 ? 'Primary logo' : 'Logo'}${shape ? ` ${shape}` : ''}`}
      detail={size === null ? 'Size not stated' : relations ? `${shortNumber(size)}× body` : 'Sized to body'}
    >
      <div
        ref={space}
        className={`sc-logo-space${isFlashing ? ' is-flash' : ''}`}
        style={{
          ['--sc-logo-h' as string]: unitCalc(logoHeight(size, aspect, columnUnits)),
          ...(look.plate && plateIn(look.plate)),
        }}
      >
        {mono || currentColor ? (
          <span className="sc-logo sc-logo--ink">
            <Logomark src={src} height="100%" mono color={look.ink} onLoad={measure} />
          </span>
        ) : (
          <StyleLogoImage src={src} className="sc-logo" alt="Logo" ink={ink ? look.ink : null} onLoad={measure} />
        )}
      </div>
      {document.gaps.some(({ id }) => id === 'logo.wordmark') && (
        <p className="sc-missing">Only a symbol found · add the wordmark in the chat.</p>
      )}
    </SheetRow>
  )
}

/**
 * The shadow widens the plate by 12 pixels on each side without taking room in the layout.
 */
const plateIn = (color: string) => ({
  width: 'fit-content',
  background: color,
  boxShadow: `0 0 0 12px ${color}`,
})

/** Whoever changes a logo's size sees where it happens: the logo comes into sight and lights up. */
function useNoticedSize(logo: StyleLogo | undefined) {
  const { follow } = useSheet()
  const isCalm = useMediaQuery('(prefers-reduced-motion: reduce)')
  const space = useRef<HTMLDivElement>(null)
  const [isFlashing, setFlashing] = useState(false)
  const known = useRef(logo)
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another size is shown, and whole
  useLayoutEffect(() => {
    const former = known.current
    known.current = logo
    // Another file is another logo, not a resized one, and passes silently. So does the first run,
    // where the ref still holds the very logo of this render.
    if (!logo || former?.file !== logo.file || former.size === logo.size) return undefined
    const row = space.current?.closest('.sc-row')
    if (follow && row) bringIntoSight([row], isCalm ? 'auto' : 'smooth')
    if (isCalm) return undefined
    setFlashing(true)
    const timer = setTimeout(() => setFlashing(false), flashTime)
    // A further change within the 600 ms clears the old timer first, or it would end the new flash
    // too early.
    return () => {
      clearTimeout(timer)
      setFlashing(false)
    }
  }, [logo?.file, logo?.size])
  return [space, isFlashing] as const
}
