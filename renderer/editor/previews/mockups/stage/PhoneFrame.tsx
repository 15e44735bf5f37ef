/*
 * Puts a mock-up on a phone screen laid out at 414 by 868, which PreviewFrame scales to the room
 * there is. The status bar and home bar come after the children in the markup.
 */
import type { ReactNode } from 'react'
import { statusBarGlyph } from '../../placement-icons'
import { PreviewFrame } from './PreviewFrame'

interface Properties {
  readonly dark?: boolean
  readonly children: ReactNode
}

export function PhoneFrame({ dark = false, children }: Properties) {
  return (
    <PreviewFrame width={414} height={868} className="wvq-phone">
      <div className={dark ? 'wvq-screen wvq-dark' : 'wvq-screen'}>
        {children}
        <div className="wvq-status">
          <b>9:41</b>
          <i />
          {statusBarGlyph}
        </div>
        <div className="wvq-homebar" />
      </div>
    </PreviewFrame>
  )
}
