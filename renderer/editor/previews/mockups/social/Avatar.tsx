interface Properties {
  readonly size: number
  /** There is something new to see of this person. */
  readonly ring?: boolean
}

export function Avatar({ size, ring = false }: Properties) {
  return <span className={ring ? 'wvq-avatar wvq-ring' : 'wvq-avatar'} style={{ width: size, height: size }} />
}
