import { settings } from './settings';

/** Reports an event to the collector; without one it does nothing. Fails when the collector can't be reached. */
export async function trackEvent(name: string, parameters: Record<string, string>) {
  if (!settings.analyticsUrl) return;
  const answer = await fetch(settings.analyticsUrl, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ name, parameters }),
  });
  if (!answer.ok) throw new Error(`The analytics collector answered ${answer.status}`);
}
