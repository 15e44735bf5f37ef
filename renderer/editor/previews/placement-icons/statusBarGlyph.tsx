/** Signal, network and battery, as the upper right corner of a phone shows them. */
export const statusBarGlyph = (
  <svg className="wvq-signs" viewBox="0 0 78 14" fill="currentColor" aria-hidden="true">
    {[4.5, 7, 9.5, 12].map((height, index) => (
      <rect key={height} x={index * 5} y={13 - height} width="3.3" height={height} rx="1" />
    ))}
    <g fill="none" stroke="currentColor" strokeWidth="2.1">
      <path d="M26.4 5.2a10.2 10.2 0 0 1 14.2 0M29.1 8.2a6.3 6.3 0 0 1 8.8 0" />
      <path d="M32.3 11.3a1.7 1.7 0 0 1 2.4 0" strokeWidth="2.6" />
    </g>
    <rect x="49.5" y="1.5" width="23.5" height="11.5" rx="3.6" fill="none" stroke="currentColor" opacity=".4" />
    <path d="M74.5 5.2c1.2.4 1.8 1.2 1.8 2.05s-.6 1.65-1.8 2.05Z" opacity=".4" />
    <rect x="51.2" y="3.2" width="20.1" height="8.1" rx="2.2" />
  </svg>
)
