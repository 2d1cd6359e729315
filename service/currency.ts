/** In which the company pays, and asks to be paid. */
export const currency = { id: '1', name: 'US Dollar', symbol: '$' };
