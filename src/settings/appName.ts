/**
 * Holds one fixed text for other modules to import.
 */
export const name = 'Orvisto';
