import { graphql, type ResultOf } from '@/api/graphql';

export const getCountryOptions = graphql(
  `
  query getCountryOptions($countryId: ID!) {
    country(id: $countryId) {
      name
      short_name
      banks {
        id
        name
      }
      phoneWallets {
        id
        name
      }
      prepaidCards {
        id
        name
      }
    }
  }
  `,
);

/** Who pays employees out in the country of their office; nothing before it is known. */
export type CountryOptions = ResultOf<typeof getCountryOptions>['country'] | undefined;
