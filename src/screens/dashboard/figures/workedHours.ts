interface Hours {
  /** Durations such as "80:30" or "80:30:00". */
  total_hours?: string | null;
  expected_hours?: string | null;
}

/** Whole and broken hours of a duration, with two decimals: "07:30" reads "7.50". */
export function decimalHours(duration: string | null | undefined) {
  if (!duration) return undefined;
  const [hours = 0, minutes = 0, seconds = 0] = duration.split(':').map(Number);
  const total = hours + minutes / 60 + seconds / 3600;
  return Number.isFinite(total) ? total.toFixed(2) : undefined;
}

/** How much of the expected hours is worked, as the width of a bar. */
export function progressWidth(figures: Hours | null | undefined): `${number}%` {
  const worked = Number(decimalHours(figures?.total_hours) ?? 0);
  const expected = Number(decimalHours(figures?.expected_hours) ?? 0);
  if (expected <= 0) return '0%';
  const share = Math.min((worked * 100) / expected, 100);
  return `${Number(share.toFixed(2))}%`;
}
