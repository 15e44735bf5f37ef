const symbol = (name: string, content: string) =>
  `<symbol id="@brisel/${name}" viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round">${content}</symbol>`

/**
 * Joined with an empty string, as an array put straight into the template would leave commas
 * between the symbols.
 */
export const navigationIcons = `<svg xmlns="http://www.w3.org/2000/svg">${[
  symbol(
    'Refine',
    '<path d="M4 6.5h8.5M17.5 6.5H20M4 12h2.5M11.5 12H20M4 17.5h8.5M17.5 17.5H20"/><circle cx="15" cy="6.5" r="2.5"/><circle cx="9" cy="12" r="2.5"/><circle cx="15" cy="17.5" r="2.5"/>',
  ),
  symbol('FullEditor', '<path d="M4 9V4h5M15 4h5v5M20 15v5h-5M9 20H4v-5"/>'),
  symbol('Present', '<path d="M7 4.5v15l12-7.5z"/>'),
  symbol(
    'Folder',
    '<path d="M3.5 7.5v10a2 2 0 0 0 2 2h13a2 2 0 0 0 2-2v-8a2 2 0 0 0-2-2H12l-2.5-2.5h-4a2 2 0 0 0-2 2Z"/>',
  ),
].join('')}</svg>`
