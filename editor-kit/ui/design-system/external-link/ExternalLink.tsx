/*
 * Draws a link that opens in a new tab, with campaign parameters added to its address on request.
 * Without children the plain address is its text, free of those parameters. The opened page gets
 * neither a referrer nor a handle on the editor's window.
 */
import { classNames } from 'basics/react'
import type { ReactNode } from 'react'
import styles from './ExternalLink.module.css'
import { type CampaignParameters, withCampaignParameters } from './withCampaignParameters'

interface ExternalLinkProps {
  readonly url: string
  readonly children?: ReactNode
  readonly utm?: CampaignParameters
  readonly className?: string
}

/** A link out of the editor, such as to the author of a picture. */
export function ExternalLink({ url, children, utm, className }: ExternalLinkProps) {
  return (
    <a
      href={withCampaignParameters(url, utm)}
      target="_blank"
      rel="noreferrer noopener"
      className={classNames(styles.block, className)}
    >
      {children ?? url}
    </a>
  )
}
ExternalLink.displayName = 'designsystem/ExternalLink'
